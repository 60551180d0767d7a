/*
 * An entity asset whose ids share the LevelDynamicItem context.
 */
namespace Pallmere.Pipeline;

public sealed class LevelBasedZoneKeyEntityConfigData : EntityConfigData
{
    public override IdContext IdContext => IdContext.LevelDynamicItem;
}
