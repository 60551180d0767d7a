namespace Pallmere.Pipeline;

public abstract class EntityConfigData : BaseEntityConfigData
{
    private int _id;

    public override int Id => _id;

    public EntityId EntityId => new(_id);

    public void SetId(int value)
    {
        _id = value;
        RuntimeEditorCode.SetAssetDirty(this);
    }

    public override bool ReplaceId(int oldId, int newId)
    {
        if (oldId != _id)
            return base.ReplaceId(oldId, newId);
        _id = newId;
        return true;
    }
}

public sealed class GenericEntityConfigData : EntityConfigData
{
    private IdContext _idContext = IdContext.EntityConfig;

    public override IdContext IdContext => _idContext;

    public void SetIdContext(IdContext idContext)
    {
        _idContext = idContext;
        RuntimeEditorCode.SetAssetDirty(this);
    }
}

public sealed class EventPassEventEntityConfigData : EntityConfigData
{
    public override IdContext IdContext => IdContext.EventPassEvent;
}

public sealed class LevelBasedAmountEntityConfigData : EntityConfigData
{
    /// <summary>Amounts have the same context as items that depend on the level.</summary>
    public override IdContext IdContext => IdContext.LevelDynamicItem;
}

public sealed class LevelBasedZoneKeyEntityConfigData : EntityConfigData
{
    public override IdContext IdContext => IdContext.LevelDynamicItem;
}

public sealed class TileEventSliceEntityConfigData : EntityConfigData
{
    public override IdContext IdContext => IdContext.TileEventSlice;
}
