using Pallmere.Design;

namespace Pallmere.Play.Tests;

/// <summary>This part works on the farm.</summary>
public sealed partial class Player
{
    private Vector2 _toolPlace;

    /// <summary>Selects the obstacle, unless it is selected already, and confirms its price. It doesn't wait for the farmer.</summary>
    public IEnumerator Clear(EntityId obstacle)
    {
        if (!Services.WorldObjectSelectionService.IsSelected(obstacle))
            yield return Click(obstacle);
        if (!Services.EnergyBubbleService.HasQueuedInteractionWith(obstacle))
            yield return Click(obstacle);
    }

    /// <summary>Clicks the first object, takes a tool from the panel, drags it over all objects and releases it.</summary>
    /// <param name="tool">A crop or a feed, or none for the sickle.</param>
    public IEnumerator Sweep(Key tool, params IReadOnlyList<EntityId> objects)
    {
        yield return OpenTools(objects[0]);
        yield return TakeTool(tool);
        foreach (var target in objects)
            yield return MoveToolTo(target);
        yield return DropTool();
        yield return UntilClosed<FarmingActionPanelView>();
    }

    public IEnumerator OpenTools(EntityId target)
    {
        yield return LookAt(ObjectOf(target).Transform.Position);
        // A click directly after the camera's jump would still be meant for what was there before.
        yield return Wait(0.6f);
        yield return Click(target);
        yield return UntilOpen<FarmingActionPanelView>();
        yield return Wait(0.6f);
    }

    public IEnumerator TakeTool(Key tool)
    {
        var panel = Screen<FarmingActionPanelView>();
        var handle = tool == Key.None
            ? panel.HarvestViewDraggable
            : panel.PanelContent.SpawnedItems.OfType<ProductionRecipeView>().Single(item => item.CurrentRecipe == tool).Draggable;
        _toolPlace = PlaceOf(handle.SceneObject);
        Robot.Move(_toolPlace.X, _toolPlace.Y);
        Robot.Press(_toolPlace.X, _toolPlace.Y);
        yield return null;
    }

    /// <param name="frames">The number of frames, or 0 to move the tool without waiting for a frame.</param>
    public IEnumerator MoveToolTo(EntityId target, int frames = 4)
    {
        var from = _toolPlace;
        for (var i = 1; i <= Math.Max(frames, 1); i++)
        {
            _toolPlace = Vector2.Lerp(from, PlaceOf(ObjectOf(target).Transform.Position), (float)i / Math.Max(frames, 1));
            Robot.Move(_toolPlace.X, _toolPlace.Y);
            if (frames > 0)
                yield return null;
        }
    }

    public IEnumerator DropTool()
    {
        Robot.Release(_toolPlace.X, _toolPlace.Y);
        yield return null;
    }

    public void Give(Key item, int amount) => Arrange(game => game.ItemLogic.Add(item, amount, ItemCollectContext.Undefined));

    public void GiveLevel() => Give(Key.CharacterXp, Economy.ExperienceToLeave(Zone.LevelXpLogic.Level));

    public int AmountOf(Key item) =>
        Services.ZoneInfoService.Player.Items.GetAmount(item, Services.TimeService.GetDateTimeNow());

    /// <summary>Returns the visible bubble of this kind over the object.</summary>
    public GameWorldOverlayItemView? BubbleOf(EntityId entity, GameWorldOverlayService.GameWorldOverlayType type) =>
        Screen<GameWorldOverlayView>().TryGetGameWorldOverlay(new GameWorldOverlayView.OverlayId(entity, type));
}
