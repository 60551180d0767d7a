namespace Pallmere.Game.Farm;

// Collects everything that the tool crosses in a list until the chart handles it, so that nothing is lost however fast the pointer moves.
public sealed partial class CropFarmingState
{
    // The greatest number of objects in one step. After a long sweep the others follow in the next steps, which looks like a wave and keeps
    // each frame short.
    private const int MostObjectsPerStep = 4;

    private static readonly ShaderProperty ToolPositionProperty = "_ToolPosition";

    private readonly IStateChartEvent _swipedOverObjectEvent = StateChartFactory.CreateEvent("evSwipedOverObject");
    private readonly List<EntityId> _swipedObjects = [];
    private readonly RayHit[] _swipeHits = new RayHit[128];
    private Vector3? _lastSwipePosition;
    private bool _hadInitialResources;
    private bool _isToolHeld;

    /// <summary>The reach of the tool around the pointer in world units; 0 only takes what is exactly under the pointer.</summary>
    public float TouchRadius { get; init; }

    /// <summary>Whether the tool also takes what lies between two positions of the pointer.</summary>
    public bool CheckBetweenSwipePositions { get; init; }

    /// <summary>The number of objects on which the tool was used since it was picked up.</summary>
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

    /// <summary>The objects pay one frame later, so their prices are added up here.</summary>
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
