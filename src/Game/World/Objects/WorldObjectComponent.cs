namespace Pallmere.Game.World;

/// <summary>Says which entity a scene object shows. It is registered under that id, and ends when it gives the id up.</summary>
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

    /// <summary>The model.</summary>
    public SceneObject? LoadedView { get; private set; }

    /// <summary>Once true, it stays so.</summary>
    public bool IsViewLoaded { get; private set; }

    /// <summary>The child that holds the model. It wobbles and is lifted, while the object itself stays on its cells.</summary>
    public SceneObject ViewParent => field ??= new SceneObject("View", SceneObject).Add<ClickableMarker>().SceneObject;

    /// <summary>World units along the object's own x and z; one cell for a type without a footprint.</summary>
    public Vector2 FootprintSize => Cell.WorldSize
        * (InfoService.GameDesign.Footprints.TryGet(ZoneType, out var size) ? new Vector2(size.GridSizeX, size.GridSizeY) : Vector2.One);

    /// <summary>One activity waits at a time: a later one takes its place.</summary>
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
        // A stage must not wait for the view of something that is gone.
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

/// <summary>Marks the children of a world object that rise when the player picks it up.</summary>
public sealed class ClickableMarker : Component;
