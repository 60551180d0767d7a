/*
 * Loads a model asynchronously, instantiates it as a child and fits it to the rectangle. Changes
 * of category, type or variation clear IsLoaded and end in Load, which runs once at a time and
 * starts over if the wanted values changed while it waited. LoadTemplate requests the asset,
 * Arrive receives it, and SetUp instantiates and places it. Enabling or opening shows a model that
 * exists already and otherwise starts a load. Other children can't be kept under this object,
 * since each load destroys them all.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows a model on a screen, which the player can turn.</summary>
[ForElement("Model")]
public sealed class ZoneType3dUI : SubPresenter, IDragHandler, IResizeObserver
{
    public bool CenterPosition;
    public bool FitHeight;

    /// <summary>The height of a model that fills the rectangle. If it is 0 or less, each model is measured.</summary>
    public float TargetHeight;

    /// <summary>This has no effect on models of rigid parts, and there are no others yet.</summary>
    public bool UseUnskinnedMeshBounds;

    public bool AllowRotationOnDrag = true;
    public Vector3 Offset;

    /// <summary>The rotation about the vertical axis in degrees.</summary>
    public float Rotation;

    /// <summary>The angle in degrees by which the top of the model leans towards the viewer.</summary>
    public float Tilt;

    /// <summary>The scale, which is used if the model isn't fitted to the height.</summary>
    public Vector3 Scale = Vector3.One;

    private static readonly int ActivityParameter = Animator.HashOf("Activity");
    private static readonly int VariantParameter = Animator.HashOf("Variant");

    [Install] private readonly AssetService _assetService = null!;
    private AssetCategory _assetCategory = AssetCategory.Ui3dPrefab;
    private Key _assetZoneType;
    private AssetVariation _variation;
    private Material? _material;
    private bool _isLoading;

    /// <summary>Called when loading has ended, even if there is no model.</summary>
    public Action? ModelLoadedCallback { get; set; }

    public bool IsLoaded { get; private set; }

    public SceneObject? ModelInstance { get; private set; }

    /// <summary>The model's animator, or null if there is no model or it isn't animated.</summary>
    public Animator? Animator => ModelInstance.IsAlive() ? ModelInstance.GetInChildren<Animator>() : null;

    public AssetCategory Category { get => _assetCategory; set => Change(ref _assetCategory, value); }

    public Key ZoneType { get => _assetZoneType; set => Change(ref _assetZoneType, value); }

    public AssetVariation Variation { get => _variation; set => Change(ref _variation, value); }

    public Material? Material
    {
        get => _material;
        set
        {
            _material = value;
            ApplyMaterial();
        }
    }

    private Rectangle Rectangle => (Rectangle)Transform;

    public void TriggerActivity(int animationActivity) => Animator?.SetInteger(ActivityParameter, animationActivity);

    public void TriggerVariant(int animationVariant) => Animator?.SetInteger(VariantParameter, animationVariant);

    public void SetZoneTypeAndCategory(Key zoneType, AssetCategory category)
    {
        if (_assetZoneType == zoneType && _assetCategory == category)
            return;
        _assetZoneType = zoneType;
        _assetCategory = category;
        IsLoaded = false;
        Load3DVisualization();
    }

    /// <summary>
    /// Returns the present model if it is loaded and matches. The result is null if there is no
    /// model, but also if another load is running, which then picks up the new values itself;
    /// ModelLoadedCallback tells when that has ended.
    /// </summary>
    public Task<SceneObject?> LoadModel(AssetCategory category, Key zoneType, AssetVariation variation)
    {
        if (IsLoaded && (_assetCategory, _assetZoneType, _variation) == (category, zoneType, variation))
            return Task.FromResult(ModelInstance);
        _assetCategory = category;
        _assetZoneType = zoneType;
        _variation = variation;
        IsLoaded = false;
        return Load();
    }

    public void Load3DVisualization() => _ = Load();

    /// <summary>Shows a template that belongs to no type.</summary>
    public void Show(Template template)
    {
        DropModel();
        IsLoaded = true;
        SetUp(template);
    }

    public void OnResized() => AdjustLayout();

    public void OnDrag(PointerData pointer)
    {
        // The drag is multiplied on the right, next to the turn from Place, so the two angles add
        // up and the tilt stays: a Rotation of 30 and a drag by 10 give 20 degrees. Place starts
        // from Rotation again, which undoes the drag.
        if (AllowRotationOnDrag && ModelInstance.IsAlive())
            ModelInstance.Transform.LocalRotation *= Pallmere.Engine.Maths.Rotation.Euler(0, -pointer.Delta.X, 0);
    }

    protected override void OnEnabled() => Show();

    protected override void OnDisabled() => Hide();

    protected override void OnOpened() => Show();

    protected override void OnClosed() => Hide();

    private void Show()
    {
        if (ModelInstance.IsAlive())
        {
            ModelInstance.ActiveSelf = true;
            // A model that was loaded already may have been placed before the template's values were set.
            Place();
        }
        else
        {
            Load3DVisualization();
        }
    }

    private void Hide()
    {
        if (ModelInstance.IsAlive())
            ModelInstance.ActiveSelf = false;
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        IsLoaded = false;
        Load3DVisualization();
    }

    private async Task<SceneObject?> Load()
    {
        if (_isLoading)
            return null;
        var shown = (_assetCategory, _assetZoneType, _variation);
        _isLoading = true;
        IsLoaded = false;
        DropModel();
        if (_assetService is { IsActive: true, IsInitialized: true })
            await LoadTemplate(_assetService);
        // This must be cleared before the call below, which would otherwise return null at the
        // guard and leave the newer model unloaded.
        _isLoading = false;
        // If another model was requested meanwhile, it is loaded now.
        if (this.IsAlive() && shown != (_assetCategory, _assetZoneType, _variation))
            return await Load();
        ModelLoadedCallback?.Invoke();
        return ModelInstance;
    }

    private void DropModel()
    {
        // DestroyNow has to remove the child from the list at once, or this loop wouldn't end.
        while (SceneObject.Children.Count > 0)
            SceneObject.Children[^1].DestroyNow();
        ModelInstance = null;
    }

    private Task LoadTemplate(AssetService assets)
    {
        if (_assetCategory == AssetCategory.None)
        {
            PallmereCoreLogger.Error($"ZoneType3dUI has missing category: {SceneObject.Name} in scene {SceneObject.Scene?.Name}");
            return Task.CompletedTask;
        }

        // With a type of 0 the load ends without a model: IsLoaded stays false, but
        // ModelLoadedCallback is still called.
        if (_assetZoneType == 0)
            return Task.CompletedTask;
        var arrival = new TaskCompletionSource();
        assets.LoadAsset<SceneObject, Key>(
            _assetZoneType, _assetCategory, _variation, (pattern, zoneType) => Arrive(pattern, zoneType, arrival), _assetZoneType,
            onFailed: () => Arrive(null, _assetZoneType, arrival));
        return arrival.Task;
    }

    /// <summary>
    /// Receives success and failure, the latter with a null pattern. That counts as loaded without
    /// a model, so LoadModel with the same values doesn't ask again. The arrival is completed even
    /// for an outdated answer, because Load waits for it.
    /// </summary>
    private void Arrive(SceneObject? pattern, Key zoneType, TaskCompletionSource arrival)
    {
        if (this.IsAlive() && zoneType == _assetZoneType)
        {
            IsLoaded = true;
            ModelInstance = null;
            if (pattern?.Template is { } template)
                SetUp(template);
        }

        arrival.TrySetResult();
    }

    private void SetUp(Template template)
    {
        ModelInstance = template.Instantiate(SceneObject);
        ModelInstance.SetLayerOfSubtree(SceneObject.Layer);
        Place();
        ApplyMaterial();
    }

    private void Place()
    {
        ModelInstance!.Transform.LocalPosition = Offset;
        ModelInstance.Transform.LocalRotation =
            Pallmere.Engine.Maths.Rotation.Euler(-Tilt, 0, 0) * Pallmere.Engine.Maths.Rotation.Euler(0, Rotation, 0);
        AdjustLayout();
    }

    private void AdjustLayout()
    {
        if (!ModelInstance.IsAlive())
            return;
        // The model is measured in its first pose.
        Animator?.Advance(0);
        var model = ModelInstance.Transform;
        // Measuring starts from a scale of one, otherwise the factor would build on that of the
        // previous call.
        model.LocalScale = FitHeight ? Vector3.One : Scale;
        if (FitHeight)
        {
            var height = ScreenSpaceUtil.GetRectTransformBounds(Rectangle).Size.Y;
            // For a rectangle 200 high, a TargetHeight of 2 and a Scale.Y of 1, the factor is 100.
            // A rectangle without height gives 0, and the model then keeps the scale of one.
            var factor = height / (TargetHeight > 0 ? TargetHeight * Transform.Scale.Y : Measure().Size.Y);
            if (factor > 0)
                model.LocalScale *= factor;
        }

        // This needs the final scale, as the distance from pivot to centre grows with it. With the
        // pivot at 5, the centre at 7 and a scale of 1, the local position becomes -2, which
        // brings the centre to the parent's origin and replaces Offset.
        if (CenterPosition)
            model.LocalPosition = (model.Position - Measure().Center) / Transform.Scale.X;
    }

    /// <summary>
    /// The bounds are extended to the model's pivot: a mesh from 1 to 3 above it counts as 3 high,
    /// not 2. If nothing with a height is found, a unit cube keeps AdjustLayout from dividing by
    /// zero.
    /// </summary>
    private Bounds Measure() => BoundsUtils.GetChildRendererBounds(ModelInstance!, ignoreParticleRenderers: true) is { Size.Y: > 0 } bounds
        ? bounds.Include(ModelInstance!.Transform.Position)
        : new Bounds(ModelInstance!.Transform.Position, Vector3.One);

    /// <summary>
    /// Null leaves the renderer alone, so an earlier material stays until another model is
    /// instantiated.
    /// </summary>
    private void ApplyMaterial()
    {
        if (_material != null && ModelInstance.IsAlive() && ModelInstance.GetInChildren<MeshRenderer>() is { } renderer)
            renderer.Material = _material;
    }
}
