/*
 * Shows either the picture of a type or, after SetEntityId, that of an entity. A type takes the
 * way of BaseZoneImage: a setter calls Reload, which asks HasValidData and then LoadAsset, and
 * OnLoaded assigns the result. An entity is requested directly while the component is off. The
 * field _entityType tells the two modes apart: the setters for types reset it to Invalid, as
 * OnLoaded would otherwise reject their pictures.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows the picture of a type or of one entity.</summary>
[ForElement("Icon", "Image")]
public sealed class ZoneTypeImage : BaseZoneImage
{
    private AssetCategory _assetCategory = AssetCategory.Icon;
    private Key _assetZoneType;
    private AssetVariation _assetVariation;
    private EntityReference _entityType;

    public AssetCategory Category { get => _assetCategory; set => Change(ref _assetCategory, value); }

    public Key ZoneType { get => _assetZoneType; set => Change(ref _assetZoneType, value); }

    public AssetVariation AssetVariation => _assetVariation;

    public void SetZoneTypeAndVariation(Key zoneType, AssetVariation variation)
    {
        _assetZoneType = zoneType;
        _assetVariation = variation;
        _entityType = EntityReference.Invalid;
        Reload();
    }

    public void SetZoneTypeAndCategory(Key zoneType, AssetCategory category)
    {
        _assetZoneType = zoneType;
        _assetCategory = category;
        _entityType = EntityReference.Invalid;
        Reload();
    }

    /// <summary>
    /// Shows the picture of an entity. The component is switched off meanwhile, so that the picture of a type can't replace it.
    /// </summary>
    public void SetEntityId(EntityId entityId)
    {
        Enabled = false;
        // Switching the component off runs OnDisabled, which hides the image, so it is shown again
        // only afterwards.
        Image.Enabled = true;
        _entityType = new EntityReference(entityId.Key);
        AssetService?.LoadAsset<Sprite>(entityId, _assetCategory, (sprite, loaded) =>
        {
            if (this.IsAlive() && _entityType.Equals(loaded))
                AssignSprite(sprite);
        });
    }

    public void SetEntityIdOrZoneType(EntityId entityId, Key zoneType)
    {
        if (entityId != EntityId.Invalid)
        {
            SetEntityId(entityId);
            return;
        }

        SetZoneTypeAndCategory(zoneType, AssetCategory.Icon);
        // An earlier SetEntityId may have left the component off.
        Enabled = true;
    }

    /// <summary>Whether the whole picture is on the screen.</summary>
    public bool IsVisible()
    {
        if (!Image.IsAlive() || !Image.SceneObject.IsActive)
            return false;
        Span<Vector3> corners = stackalloc Vector3[4];
        Image.Rectangle.GetWorldCorners(corners);
        var canvas = SceneObject.GetInParents<UiCanvas>();
        foreach (var corner in corners)
        {
            // The place is a share of the window: at a width of 1000, a corner at 1200 gives 1.2
            // and fails, while one exactly on the edge passes.
            var place = canvas.ToPixel(corner) / Window.Size;
            if (place.X is < 0 or > 1 || place.Y is < 0 or > 1)
                return false;
        }

        return true;
    }

    protected override bool HasValidData()
    {
        if (!Enum.IsDefined(_assetCategory))
            return false;
        if (_assetCategory != AssetCategory.None)
            return _assetZoneType != 0;
        CoreLogger.Error(
            PallmereClientLoggerCategory.PallmereClient_Visual,
            $"ZoneTypeImage has invalid data - SceneObject: {SceneObject.ScenePath}, AssetCategory '{_assetCategory}', ZoneType: {_assetZoneType}");
        return false;
    }

    protected override void LoadAsset()
    {
        var assets = AssetService!;
        // A picture that must be generated fades in even without FadeIn; others fade only if
        // FadeIn is set and they aren't cached. The flag is set before the request because
        // AssignSprite reads it.
        FadeInLoadedAsset = assets.IsAssetGenerationRequired(_assetZoneType)
            || FadeIn && !assets.IsAssetCachedAndLoaded(_assetZoneType, _assetCategory, _assetVariation);
        ShowSpinner(FadeInLoadedAsset);
        assets.LoadAsset<Sprite, Key>(_assetZoneType, _assetCategory, _assetVariation, OnLoaded, _assetZoneType);
        // While the image is entirely on the screen, its capture gets the priority 1; otherwise
        // the given one remains.
        assets.RegisterUpdateCaptureTaskPriorityCallback(_assetZoneType, priority => this.IsAlive() && IsVisible() ? 1 : priority);
    }

    private void OnLoaded(Sprite? sprite, Key zoneType)
    {
        // Drops a picture that came too late, either because another type was set or because an
        // entity was requested meanwhile.
        if (this.IsAlive() && zoneType == _assetZoneType && _entityType.Equals(EntityReference.Invalid))
            AssignSprite(sprite);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _entityType = EntityReference.Invalid;
        Reload();
    }
}
