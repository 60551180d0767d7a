/*
 * Stores the entity id in a field for concrete entity assets.
 */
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
        // Other ids may belong to a sub-id provider, which the base asks.
        if (oldId != _id)
            return base.ReplaceId(oldId, newId);
        _id = newId;
        return true;
    }
}
