/*
 * An entity asset whose id context is set per asset, starting as EntityConfig.
 */
namespace Pallmere.Pipeline;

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
