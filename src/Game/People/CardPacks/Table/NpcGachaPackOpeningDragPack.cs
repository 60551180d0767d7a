namespace Pallmere.Game.People;

/// <summary>The model of a pack. It lies flat on the table, and a tag on the screen follows it.</summary>
public sealed class NpcGachaPackOpeningDragPack : Component, IAfterCameraUpdate
{
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public IInputRestrictionService InputRestrictionService = null!;

    private Camera? _camera;

    public event Action<NpcGachaPackOpeningDragPack>? InfoOpened;
    public event Action<NpcGachaPackOpeningDragPack>? InfoClosed;

    /// <summary>The visible part of the pack. It stands upright until the pack is put on the shelf.</summary>
    public required Transform Body { get; init; }

    public required Transform TagAnchor { get; init; }
    public required Template TagTemplate { get; init; }
    public required UiViewType PackDetailScreenViewType { get; init; }

    public Key PackKey { get; private set; }
    public NpcGachaPackTagView Canvas { get; private set; } = null!;

    public void PutOnShelf(Key pack, SceneObject tagParent, Camera camera)
    {
        PackKey = pack;
        _camera = camera;
        Body.LocalRotation = Rotation.Euler(90, 0, 0);
        SceneObject.GetInChildren<NpcGachaFeaturedPackLoadNpc>()?.LoadFeaturedPack(pack);

        Canvas = TagTemplate.Instantiate(tagParent).Get<NpcGachaPackTagView>()!;
        Canvas.InfoButton.Clicked.Add(OnInfoButtonClicked);
        SetCanvasVisibility(false);
    }

    public void SetCanvasVisibility(bool isVisible)
    {
        Canvas.SceneObject.ActiveSelf = isVisible;
        if (isVisible)
            Canvas.UiReference.Reference = new UiReferenceKey(Key.NpcGachaFeature, TypeFilter: PackKey);
    }

    public void AfterCameraUpdate()
    {
        if (_camera == null || !Canvas.IsAlive())
            return;

        var place = _camera.ToScreen(TagAnchor.Position);
        var pixel = new Vector2(place.X, place.Y) * Window.Size / _camera.PixelSize;
        Canvas.Transform.LocalPosition = new Vector3(((Rectangle)Canvas.SceneObject.Parent!.Transform).ToElement(pixel), 0);
    }

    protected override void OnDestroyed()
    {
        if (Canvas.IsAlive())
            Canvas.SceneObject.Destroy();
    }

    private void OnInfoButtonClicked()
    {
        // A tutorial that points at the pack wants the player to drag it.
        if (InputRestrictionService.GetWhitelistedUiObjects().Contains(Canvas.SceneObject))
            return;

        InfoOpened?.Invoke(this);
        UiService.OpenUi(
            PackDetailScreenViewType, new NpcGachaPackDetailView.NpcGachaPackDetailViewUiData(PackKey, () => InfoClosed?.Invoke(this)));
    }
}

/// <summary>Shows the name of a pack, its price or the number that the player has, and a button for its probabilities.</summary>
public sealed class NpcGachaPackTagView : Component
{
    [UiRef(Own = true)] public UiDynamicReferenceComponent UiReference = null!;
    [UiRef] public Button InfoButton = null!;
    [UiRef] public SceneObject CostContainer = null!;
    [UiRef] public Label CostText = null!;
    [UiRef] public ZoneTypeImage CostImage = null!;
    [UiRef] public SceneObject AmountContainer = null!;
    [UiRef] public Label AmountText = null!;

    public Color CostColor;
    public Color InsufficientCostColor;

    public void SetCost(ZoneIntData price, bool hasEnough)
    {
        CostText.Text = $"{price.Value}";
        CostText.Color = hasEnough ? CostColor : InsufficientCostColor;
        CostText.SceneObject.ActiveSelf = price.Value > 0;
        CostImage.ZoneType = price.ZoneType;
        CostContainer.ActiveSelf = true;
        AmountContainer.ActiveSelf = false;
    }

    public void SetAvailableAmount(int amount)
    {
        AmountText.Text = $"{amount}";
        CostContainer.ActiveSelf = false;
        AmountContainer.ActiveSelf = amount > 1;
    }
}

/// <summary>Passes the pointer's input on to the table. It is behind everything else on the screen.</summary>
public sealed class TableTouchArea : Component, IPressHandler
{
    public NpcGachaPackOpeningPackInput? Table { get; set; }

    public void OnPointerDown(PointerData pointer) => Table?.OnPointerDown(pointer);

    public void OnPointerUp(PointerData pointer) => Table?.OnPointerUp(pointer);
}
