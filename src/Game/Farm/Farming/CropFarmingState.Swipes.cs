namespace Pallmere.Game.Farm;

// What the tool passes over waits in a list until the chart gets to it, so that no sample is lost however fast the pointer is.
public sealed partial class CropFarmingState
{
    // The rest follows in the next steps: a long sweep runs through the field as a wave, and no frame pays for all of it.
    private const int MostObjectsPerStep = 4;

    private static readonly ShaderProperty ToolPositionProperty = "_ToolPosition";

    private readonly IStateChartEvent _swipedOverObjectEvent = StateChartFactory.CreateEvent("evSwipedOverObject");
    private readonly List<EntityId> _swipedObjects = [];
    private readonly RayHit[] _swipeHits = new RayHit[128];
    private Vector3? _lastSwipePosition;
    private bool _hadInitialResources;
    private bool _isToolHeld;

    /// <summary>World units around the pointer that the tool reaches; 0 for a plain ray.</summary>
    public float TouchRadius { get; init; }

    /// <summary>The tool also takes what lies on the ground between two samples.</summary>
    public bool CheckBetweenSwipePositions { get; init; }

    /// <summary>How many objects the tool has been applied to since it was picked up.</summary>
    public int Streak { get; private set; }

    private bool InitRecipe(FarmingSwipeActionStartedEvent started)
    {
        (SelectedRecipe, SelectedRecipeCost) = started;
        _hadInitialResources = HasRequiredResources();
        _isToolHeld = true;
        _lastSwipePosition = null;
        MoveModeDirection = Vector2.Zero;
        Streak = 0;
        _swipedObjects.Clear();
        return true;
    }

    private void PutToolDown()
    {
        _isToolHeld = false;
        ShaderGlobals.Values.Set(ToolPositionProperty, Vector4.Zero);
    }

    private bool HasRequiredResources() => CanPayFor(1);

    private bool CanPayFor(int objects) => SelectedRecipeCost.ZoneType == Key.None
        || InfoService.Player.Items.CanDeduct(SelectedRecipeCost.ZoneType, SelectedRecipeCost.Value * objects, useHardCurrency: false)
            .HasEnough;

    private void SwipeEventReceived(FarmingSwipeActionDragEvent drag)
    {
        if (!_isToolHeld)
            return;
        FindMouseOverSwipables(drag.ScreenPosition);
        UpdateMoveModeDirection(new Vector3(drag.ScreenPosition, 0));
        AnnounceSwipedObjects();
    }

    private void AnnounceSwipedObjects()
    {
        if (_swipedObjects.Count > 0)
            StateMachine.TriggerDelayed(_swipedOverObjectEvent);
    }

    private void FindMouseOverSwipables(Vector2 screenPosition)
    {
        var mask = RayCastService.ClickableLayerMask;
        if (RayCastService.RayCastNearestHit(screenPosition, RayCastService.TerrainLayerMask, out var ground))
        {
            ShaderGlobals.Values.Set(ToolPositionProperty, new Vector4(ground.Point, 1));
            if (CheckBetweenSwipePositions)
                SweepTo(ground.Point);
        }

        AddHits(TouchRadius > 0
            ? RayCastService.SphereCast(screenPosition, TouchRadius, mask, _swipeHits)
            : RayCastService.RayCast(screenPosition, mask, _swipeHits));
    }

    private void SweepTo(Vector3 ground)
    {
        if (_lastSwipePosition is { } last)
        {
            if (Vector3.Distance(last, ground) <= TouchRadius)
                return;
            AddHits(RayCastService.SphereCast(last, ground, TouchRadius, RayCastService.ClickableLayerMask, _swipeHits));
        }

        _lastSwipePosition = ground;
    }

    private void AddHits(int count)
    {
        var hits = _swipeHits.AsSpan(0, count);
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        foreach (var hit in hits)
        {
            if (hit.Collider!.Get<SwipeableObject>() is { Active: true } swipeable && !_swipedObjects.Contains(swipeable.EntityId))
                _swipedObjects.Add(swipeable.EntityId);
        }
    }

    private bool ValidateSwipeTarget()
    {
        _swipedObjects.RemoveAll(entity => !CanApplyToolTo(entity));
        if (_swipedObjects.Count == 0)
            return false;
        if (InputRestrictionService.IsMultiSwipingDisabled())
            _swipedObjects.RemoveRange(1, _swipedObjects.Count - 1);
        _interactionObject = _swipedObjects[0];
        return true;
    }

    private bool CanApplyToolTo(EntityId entity) => IsValidSwipeTarget(entity)
        && _mode switch
        {
            CropFarmingMode.Seeding => InfoService.GameDesign.Recipes.TryGet(SelectedRecipe, TypeOf(entity)).HasValue,
            CropFarmingMode.Feeding => TypeOf(entity) == _initialType,
            _ => true,
        }
        && GetInteractable<SwipeableObject>(entity) is { } swipeable
        && InputRestrictionService.Allows(swipeable, isSwipingInteraction: true);

    /// <summary>The objects pay a frame later, so the price is summed up here.</summary>
    private void TriggerSwipedObjects()
    {
        var count = 0;
        while (count < Math.Min(_swipedObjects.Count, MostObjectsPerStep) && CanPayFor(count + 1))
            GetInteractable<SwipeableObject>(_swipedObjects[count++])?.OnPointerSwipe();
        _swipedObjects.RemoveRange(0, count);
        Streak += count;
        MarkInitialEntity(false);
    }
}
