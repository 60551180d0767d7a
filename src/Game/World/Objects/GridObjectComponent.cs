/*
 * Holds an object's cell and rotation on the grid and gives it a flat trigger box that the pointer
 * can hit. PrepareGridObjectView creates the box and subscribes to the build mode events. These
 * events and the Active setter all go through ActivateFootPrint, which stores the wanted state
 * even while there is no box yet.
 */
namespace Pallmere.Game.World;

/// <summary>The position of a world object on the building grid.</summary>
public sealed class GridObjectComponent : Component, IInteractable
{
    private const float FootprintHeight = 0.1f;

    private bool _footprintActive;
    private SceneObject? _footprint;

    [Install] public MessageHub MessageHub = null!;

    public required WorldObjectComponent WorldObject { get; init; }

    /// <summary>The stage to which the grid belongs.</summary>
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

    /// <summary>Makes it possible to point at the object's cells while the player is building.</summary>
    public void PrepareGridObjectView()
    {
        // A repeated call must not add a second box or subscribe twice, so it only applies the
        // state again.
        if (_footprint == null)
        {
            var size = WorldObject.FootprintSize;
            _footprint = new SceneObject("SelectedFootprint", SceneObject) { Layer = Layers.Find(RayCastService.ClickableLayerName) };
            // A footprint of 2 by 3 gives a box of 2 by 0.1 by 3, because the footprint's Y is
            // depth in the scene.
            _footprint.Add(new BoxCollider { IsTrigger = true, Size = new Vector3(size.X, FootprintHeight, size.Y) });
            MessageHub.Subscribe<BuildModeActivatedEvent>(_ => ActivateFootPrint(true), this);
            MessageHub.Subscribe<BuildModeDeactivatedEvent>(_ => ActivateFootPrint(false), this);
        }

        // Active may have been set before the box existed, so the stored value is applied now.
        _footprint.ActiveSelf = _footprintActive;
    }

    public void ActivateFootPrint(bool active)
    {
        _footprintActive = active;
        _footprint?.ActiveSelf = active;
    }

    protected override void OnDestroyed()
    {
        // The subscriptions are made together with the box, so without a box there is nothing to
        // forget.
        if (_footprint != null)
            MessageHub.Forget(this);
    }
}
