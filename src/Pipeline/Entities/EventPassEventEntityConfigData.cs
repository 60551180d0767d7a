/*
 * An entity asset whose ids belong to the EventPassEvent context.
 */
namespace Pallmere.Pipeline;

public sealed class EventPassEventEntityConfigData : EntityConfigData
{
    public override IdContext IdContext => IdContext.EventPassEvent;
}
