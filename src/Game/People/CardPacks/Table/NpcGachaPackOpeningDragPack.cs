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
