/*
 * Loads the picture of an entity in a category and hands it to BaseZoneImage. The property setters
 * skip equal values, whereas Initialize always reloads, so it can fetch the same picture anew.
 * Reload asks HasValidData before it calls LoadAsset, and the answer returns through OnLoaded.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows the picture of one entity.</summary>
[ForElement("Icon", "Image")]
public sealed class EntityIdImage : BaseZoneImage
{
    private AssetCategory _category = AssetCategory.Icon;
    private EntityReference _entityReference;

    public AssetCategory Category
    {
        get => _category;
        set
        {
            if (_category != value)
                Initialize(_entityReference, value);
        }
    }

    public EntityReference EntityReference
    {
        get => _entityReference;
        set
        {
            if (!_entityReference.Equals(value))
                Initialize(value, _category);
        }
    }

    public void Initialize(EntityReference entityId, AssetCategory category)
    {
        _entityReference = entityId;
        _category = category;
        Reload();
    }

    public void SetImageManually(Sprite sprite) => AssignSprite(sprite);

    /// <summary>
    /// Only the category None is logged; an undefined category or an invalid entity just leaves the
    /// image hidden.
    /// </summary>
    protected override bool HasValidData()
    {
        if (!Enum.IsDefined(_category))
            return false;
        if (_category != AssetCategory.None)
            return !_entityReference.Equals(EntityReference.Invalid);
        CoreLogger.Error(
            PallmereClientLoggerCategory.PallmereClient_Visual,
            $"EntityIdImage has invalid data: {SceneObject.Name} in scene: {SceneObject.Scene?.Name}");
        return false;
    }

    protected override void LoadAsset() => AssetService!.LoadAsset<Sprite>(new EntityId(_entityReference.Key), _category, OnLoaded);

    private void OnLoaded(Sprite? sprite, EntityId entity)
    {
        // The entity may have changed during loading: if B was set after A was requested, A's
        // picture is dropped here.
        if (this.IsAlive() && _entityReference.Equals(entity))
            AssignSprite(sprite);
    }
}
