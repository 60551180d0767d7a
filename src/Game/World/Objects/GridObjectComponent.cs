namespace Pallmere.Game.World;

/// <summary>Where a world object stands on the building grid.</summary>
public sealed class GridObjectComponent : Component, IInteractable
{
    private const float FootprintHeight = 0.1f;

    private bool _footprintActive;
    private SceneObject? _footprint;

    [Install] public MessageHub MessageHub = null!;

    public required WorldObjectComponent WorldObject { get; init; }

    /// <summary>The stage.</summary>
    public EntityId GridId { get; set; }

    public int CellX { get; set; }

    public int CellY { get; set; }

    public int RotationStep { get; set; }

    public EntityId EntityId => WorldObject.EntityId;

    public Key ZoneType => WorldObject.ZoneType;

    public bool Active
    {
        get => _footprintActive;
        set => ActivateFootPrint(value);
    }

    /// <summary>From now on the object's cells can be pointed at while the player builds.</summary>
    public void PrepareGridObjectView()
    {
        if (_footprint == null)
        {
            var size = WorldObject.FootprintSize;
            _footprint = new SceneObject("SelectedFootprint", SceneObject) { Layer = Layers.Find(RayCastService.ClickableLayerName) };
            _footprint.Add(new BoxCollider { IsTrigger = true, Size = new Vector3(size.X, FootprintHeight, size.Y) });
            MessageHub.Subscribe<BuildModeActivatedEvent>(_ => ActivateFootPrint(true), this);
            MessageHub.Subscribe<BuildModeDeactivatedEvent>(_ => ActivateFootPrint(false), this);
        }

        _footprint.ActiveSelf = _footprintActive;
    }

    public void ActivateFootPrint(bool active)
    {
        _footprintActive = active;
        _footprint?.ActiveSelf = active;
    }

    protected override void OnDestroyed()
    {
        if (_footprint != null)
            MessageHub.Forget(this);
    }
}
