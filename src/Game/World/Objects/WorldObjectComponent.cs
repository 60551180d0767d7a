namespace Pallmere.Game.World;

/// <summary>
/// Connects a scene object with its entity. The object is registered under the entity's id, and is destroyed when the id is removed from
/// the registry.
/// </summary>
public sealed class WorldObjectComponent : AbstractWorldObjectComponent, IEntityId
{
    private EntityId _referenceId = EntityId.Invalid;
    private bool _referenceAdded;
    private IStateChartDoActivity? _waitForView;

    [Install] public IGameWorldReferenceService WorldReferenceService = null!;
    [Install] public IInfoService InfoService = null!;

    public EntityId EntityId
    {
        get => _referenceId;
        set
        {
            if (value == _referenceId)
                return;
            RemoveWorldReference();
            _referenceId = value;
            AddWorldReference();
        }
    }

    public int EntityLevel { get; set; }

    /// <summary>The object's model.</summary>
    public SceneObject? LoadedView { get; private set; }

    /// <summary>Whether the model has ever been loaded.</summary>
    public bool IsViewLoaded { get; private set; }

    /// <summary>The child that contains the model. It wobbles and can be lifted, while the object itself stays on its cells.</summary>
    public SceneObject ViewParent => field ??= new SceneObject("View", SceneObject).Add<ClickableMarker>().SceneObject;

    /// <summary>
    /// The size along the object's own x and z axes, in world units. A type without a footprint has the size of one cell.
    /// </summary>
    public Vector2 FootprintSize => Cell.WorldSize
        * (InfoService.GameDesign.Footprints.TryGet(ZoneType, out var size) ? new Vector2(size.GridSizeX, size.GridSizeY) : Vector2.One);

    /// <summary>Completes the activity when the view has loaded. Only one activity can wait; a later one replaces it.</summary>
    public void WaitForView(IStateChartDoActivity? activity)
    {
        if (IsViewLoaded)
            activity?.Complete();
        else
            _waitForView = activity;
    }

    public void UnblockWaitForView()
    {
        IsViewLoaded = true;
        ReleaseWait();
    }

    public void SetLoadedView(SceneObject? view) => LoadedView = view;

    public void RemoveWorldReference()
    {
        if (!_referenceAdded)
            return;
        _referenceAdded = false;
        WorldReferenceService.RemoveWorldReference(_referenceId, this);
    }

    public override string ToString() => $"{ZoneType}, {EntityId}";

    protected override void OnDestroyed()
    {
        RemoveWorldReference();
        // A stage must not wait for the view of an object that has been destroyed.
        ReleaseWait();
    }

    private void AddWorldReference()
    {
        if (_referenceId == EntityId.Invalid)
            return;
        _referenceAdded = true;
        WorldReferenceService.AddWorldReference(ZoneType, this);
    }

    private void ReleaseWait()
    {
        var waiting = _waitForView;
        _waitForView = null;
        waiting?.Complete();
    }
}

/// <summary>Marks the children of a world object that are lifted when the player picks it up.</summary>
public sealed class ClickableMarker : Component;
