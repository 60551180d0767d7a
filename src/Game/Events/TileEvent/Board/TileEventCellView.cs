/*
 * Keeps one board tile's models, click area and selection style in line with its own copy of the
 * tile's state. Initialize gives it a state and a scene, LoadTilePrefabs then fetches the models,
 * and ResetTile returns it to an unused condition. In between, small methods change the copy and
 * call Refresh, which needs the scene. Loading is asynchronous, so the callbacks compare the state
 * at the time of the request with the present one before they place a model.
 */
namespace Pallmere.Game.Events;

/// <summary>One tile of the board. It keeps a copy of the tile's state and shows the obstacle on it and the object below.</summary>
public sealed class TileEventCellView : Component
{
    private TileEventSceneView? _sceneView;
    private ZoneTileEventTileInfo _tileInfo;
    private SceneObject? _tileObject;
    private SceneObject? _placedObject;

    [Install] private IAssetService _assetService = null!;
    [Install] private IInfoService _infoService = null!;
    [Install] private ISelectionMaterialService _selectionMaterialService = null!;

    public required BoxCollider ClickableCollider { get; init; }
    public required ClickableObject ClickableObject { get; init; }

    /// <summary>The parent of the obstacle and of the object below it.</summary>
    public required SceneObject Content { get; init; }

    /// <summary>Covers an empty tile until the player can see it.</summary>
    public required SceneObject HiddenEmptyPlaceholder { get; init; }

    public ZoneTileEventTileInfo TileInfo => _tileInfo;
    public bool IsHighlighted { get; private set; }

    /// <summary>Whether the figure can stand on the tile.</summary>
    public bool IsFree => _tileInfo is { IsCleared: true, PlacedObject.IsValid: false };

    public void Initialize(ZoneTileEventTileInfo tile, TileEventSceneView scene)
    {
        _sceneView = scene;
        _tileInfo = tile;
        IsHighlighted = false;
        SceneObject.ActiveSelf = true;
        Transform.LocalPosition = scene.GetTileCellLocalPosition(tile.GridPositionFlatIndex);
        Refresh();
    }

    /// <summary>
    /// Doesn't call Refresh, which would fail without a scene. Initialize has to run before the
    /// tile's state is changed again.
    /// </summary>
    public void ResetTile()
    {
        Remove(ref _tileObject);
        Remove(ref _placedObject);
        _sceneView = null;
        _tileInfo = default;
        IsHighlighted = false;
        SceneObject.ActiveSelf = false;
    }

    /// <summary>
    /// Both loads get their own split of the activity, and the remaining part is completed here. A
    /// tile without a scene loads nothing but still completes, so the caller isn't kept waiting.
    /// </summary>
    public void LoadTilePrefabs(IStateChartDoActivity activity)
    {
        if (_sceneView != null)
        {
            LoadTilePrefab(activity.Split()!);
            LoadPlaceObjectPrefab(activity.Split()!);
        }

        activity.Complete();
    }

    public void EmptyTile()
    {
        // Read before the flag changes. The object below has a different model once it is
        // uncovered, so it is loaded again, but only on the first call: emptying an empty tile
        // loads nothing.
        var wasCovered = !_tileInfo.IsEmpty;
        _tileInfo.IsEmpty = true;
        Remove(ref _tileObject);
        if (wasCovered)
            LoadPlaceObjectPrefab(null);
        Refresh();
    }

    public void CollectPlacedObject()
    {
        // Besides making a cleared tile free, the invalid id causes OnPlacedAssetLoaded to drop a
        // model that is still loading.
        _tileInfo.PlacedObject = EntityId.Invalid;
        _tileInfo.PlacedObjectVisual = Key.None;
        _tileInfo.PlacedObjectType = default;
        Remove(ref _placedObject);
        Refresh();
    }

    public void SetTileVisible()
    {
        _tileInfo.IsVisible = true;
        Refresh();
    }

    public void SetHighlight(bool active)
    {
        // An empty tile refuses the highlight. EmptyTile doesn't take back one that is already
        // set.
        IsHighlighted = active && !_tileInfo.IsEmpty;
        UpdateSelectionView();
    }

    protected override void OnCreated() => ClickableObject.RegisterOnClick(() =>
    {
        if (_sceneView is { IsInteractable: true })
            _sceneView.OnTileSelected(_tileInfo);
    });

    /// <summary>
    /// Takes the field by reference to set it to null, so a second call does nothing. The model is
    /// hidden first and is thus out of sight even if its destruction takes effect later.
    /// </summary>
    private static void Remove(ref SceneObject? model)
    {
        model?.ActiveSelf = false;
        model?.Destroy();
        model = null;
    }

    private void Refresh()
    {
        var scene = _sceneView!;
        // A dark tile must not take clicks that are meant for a lit one behind it.
        var height = _tileInfo is { IsVisible: false } or { IsEmpty: true, PlacedObject.IsValid: false }
            ? scene.TileClickableHeightEmpty
            : scene.TileClickableHeightNotEmpty;
        ClickableCollider.Size = new(scene.TileSize.X, height, scene.TileSize.Y);
        // Half the height puts the bottom of the box at the tile's origin: a height of 2 gives a
        // centre at 1, so the box reaches from 0 to 2.
        ClickableCollider.Center = new(0, height / 2, 0);
        HiddenEmptyPlaceholder.ActiveSelf = _tileInfo is { IsVisible: false, IsEmpty: true };
        UpdateSelectionView();
    }

    private void UpdateSelectionView()
    {
        // The two flags are independent, so a dark tile that is highlighted is both dimmed and
        // selected.
        var style = (_tileInfo.IsVisible ? SelectionStyle.None : SelectionStyle.Dimmed)
            | (IsHighlighted ? SelectionStyle.Selected : SelectionStyle.None);
        foreach (var view in SceneObject.GetAllInChildren<SelectableObjectView>())
        {
            view.SetSelectionMaterialService(_selectionMaterialService);
            view.SelectionStyle = style;
        }
    }

    private void LoadTilePrefab(IStateChartDoActivity activity)
    {
        // With no model to load, no callback will follow, so the activity is completed here.
        if (_tileInfo.IsEmpty || _tileInfo.TileVisual == Key.None)
        {
            activity.Complete();
        }
        else
        {
            Load(_tileInfo.TileVisual, _infoService.Player.TileEvents.GetActiveTileEventAssetVariation(), OnVisualTileAssetLoaded,
                activity);
        }
    }

    private void LoadPlaceObjectPrefab(IStateChartDoActivity? activity)
    {
        if (_tileInfo.PlacedObjectVisual == Key.None)
        {
            activity?.Complete();
        }
        else
        {
            // The state of the tile picks the variation: Step0 while an obstacle covers the
            // object, none once the tile is empty. EmptyTile therefore sets IsEmpty before it
            // calls this.
            Load(_tileInfo.PlacedObjectVisual, _tileInfo.IsEmpty
                ? AssetVariation.None
                : AssetVariation.Step0, OnPlacedAssetLoaded, activity);
        }
    }

    /// <summary>
    /// Hands the current state to the loader, which returns it to the callback as the state that
    /// was asked for.
    /// </summary>
    private void Load(
        Key visual, AssetVariation variation, Action<Template?, ZoneTileEventTileInfo> onLoaded, IStateChartDoActivity? activity) =>
        _assetService.LoadAssetReference(
            _assetService.GetAssetVariationOrDefault(AssetCategory.WorldObjectPrefab, visual, variation), onLoaded, _tileInfo, activity);

    // The tile may have changed while its model was loading.
    private void OnVisualTileAssetLoaded(Template? template, ZoneTileEventTileInfo asked)
    {
        if (!this.IsAlive() || template == null || _tileInfo.IsEmpty || asked.TileVisual != _tileInfo.TileVisual)
            return;
        Place(ref _tileObject, template);
        // The flat index is the seed, so a tile gets the same turn whenever it is loaded. Next(4)
        // yields 0 to 3, hence 0, 90, 180 or 270 degrees. The map's end keeps its own orientation.
        if (_tileInfo.TileType != ZoneTileEventTileType.MapEnd)
            _tileObject!.Transform.LocalRotation = Rotation.Euler(0, 90 * new Random(_tileInfo.GridPositionFlatIndex).Next(4), 0);
    }

    private void OnPlacedAssetLoaded(Template? template, ZoneTileEventTileInfo asked)
    {
        // If the tile was emptied in the meantime, this is the covered variation, and EmptyTile
        // has already asked for the other one.
        if (this.IsAlive() && template != null && _tileInfo.PlacedObject.IsValid && asked.IsEmpty == _tileInfo.IsEmpty)
            Place(ref _placedObject, template);
    }

    private void Place(ref SceneObject? model, Template template)
    {
        Remove(ref model);
        model = template.Instantiate(Content);
        model.SetLayerOfSubtree(Content.Layer);
        // UpdateSelectionView only finds models with this component, so it must be added before
        // the call.
        model.Add<SelectableObjectView>();
        UpdateSelectionView();
    }
}
