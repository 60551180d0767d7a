namespace Pallmere.Pipeline;

public sealed class LevelBasedAmountEntityConfigData : EntityConfigData
{
    /// <summary>Amounts have the same context as items that depend on the level.</summary>
    public override IdContext IdContext => IdContext.LevelDynamicItem;
}
