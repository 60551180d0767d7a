/*
 * Connects clickable objects in the world to the services that open events. The base class
 * registers OnClicked for the component's lifetime, and each subclass only decides which service
 * call a click makes.
 */
namespace Pallmere.Game.Events;

/// <summary>An object in the world that opens an event when it is clicked.</summary>
public abstract class EventEntranceView : Component
{
    public required ClickableObject ClickableObject { get; init; }

    protected abstract void OnClicked();

    protected override void OnCreated() => ClickableObject.RegisterOnClick(OnClicked);

    /// <summary>
    /// Has to pass the same method as OnCreated, so that the registration is found and a destroyed
    /// entrance no longer gets clicks.
    /// </summary>
    protected override void OnDestroyed() => ClickableObject.UnregisterFromClick(OnClicked);
}

public sealed class EventAreaTileEventStageEntranceView : EventEntranceView
{
    [Install] public ITileEventService TileEventService = null!;

    protected override void OnClicked() => TileEventService.EnterActiveTileEvent();
}

public sealed class EventAreaMazeEventStageEntranceView : EventEntranceView
{
    [Install] public IMazeEventService MazeEventService = null!;

    protected override void OnClicked() => MazeEventService.EnterActiveStage();
}

public sealed class OpenUiChestEventView : EventEntranceView
{
    [Install] public IChestEventService ChestEventService = null!;

    protected override void OnClicked() => ChestEventService.OpenChestEvent();
}
