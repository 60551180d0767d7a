/*
 * Keeps one selected entity at a time and tells others of each change through the message hub.
 * Selecting another object first goes through DeselectGameWorldObject, so the message for the old
 * object is published before the one for the new. EntityId.Invalid stands for no selection. From
 * StartService to StopService, messages about energy, opened panels, cinematics and stage switches
 * can also end the selection, and a confirmed cost overlay makes one.
 */
namespace Pallmere.Game.World;

public interface IWorldObjectSelectionService : IBaseService
{
    /// <param name="alignInScreen">Whether the camera brings the object near the middle of the screen.</param>
    void SelectGameWorldObject(EntityId id, bool alignInScreen);
    void DeselectGameWorldObject();
    EntityId GetSelectedObject();
    bool IsSelected(EntityId id);
}

/// <summary>
/// Remembers the selected world object, whose bubble or panel is open, and deselects it when the player does something else.
/// </summary>
public sealed class WorldObjectSelectionService : BaseService<WorldObjectSelectionService.ServiceState>, IWorldObjectSelectionService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IWorldObjectHighlightService WorldObjectHighlightService = null!;
    [Install] public ICinematicService CinematicService = null!;

    public sealed class ServiceState : IServiceData
    {
        public EntityId SelectedGameWorldObject { get; set; } = EntityId.Invalid;
    }

    public EntityId GetSelectedObject() => State.SelectedGameWorldObject;

    public bool IsSelected(EntityId id) => State.SelectedGameWorldObject == id;

    public void SelectGameWorldObject(EntityId id, bool alignInScreen)
    {
        // Selecting the same object again does nothing: no messages, and no camera movement even
        // if alignInScreen is true.
        if (IsSelected(id))
            return;
        DeselectGameWorldObject();
        State.SelectedGameWorldObject = id;
        // Passing Invalid while A is selected publishes the deselection of A and nothing else.
        if (id == EntityId.Invalid)
            return;
        MessageHub.Publish(new WorldObjectSelectedEvent(id));
        if (alignInScreen && GameWorldReferenceService.TryGetWorldReference(id, out var component))
            GameWorldReferenceService.GameCamera?.AlignInScreenCenter(component.Transform.Position);
    }

    public void DeselectGameWorldObject()
    {
        var selected = State.SelectedGameWorldObject;
        if (selected == EntityId.Invalid)
            return;
        // The state is cleared after publishing, so a subscriber that runs during the call still
        // finds the old object in GetSelectedObject.
        MessageHub.Publish(new WorldObjectDeselectedEvent(selected));
        State.SelectedGameWorldObject = EntityId.Invalid;
    }

    protected override void StartService()
    {
        MessageHub.Subscribe<ZoneEnergyIsZeroEvent>(_ => DeselectGameWorldObject(), this);
        MessageHub.Subscribe<CostOverlayDeductionConfirmedEvent>(
            message => SelectGameWorldObject(message.EntityId, alignInScreen: false), this);
        MessageHub.Subscribe<UiHudStateEvents.OpenUiCommand>(OnOpenUi, this);
        MessageHub.Subscribe<CinematicStartedEvent>(_ => OnCinematic(), this);
        MessageHub.Subscribe<ZoneStageSwitchedEvent>(_ => DeselectGameWorldObject(), this);
    }

    protected override void StopService() => MessageHub.UnsubscribeAll(this);

    private void OnOpenUi(UiHudStateEvents.OpenUiCommand command)
    {
        // These panels belong to the selected object itself.
        if (command.Data is not (SkipTimerViewData or SkipTimerAnimalViewData or TimerAutoProductionViewData or SkipTimerResourceFactory))
            DeselectGameWorldObject();
    }

    private void OnCinematic()
    {
        // The selection survives a cinematic that the service reports as in-game.
        if (!CinematicService.IsInGameCinematic())
            DeselectGameWorldObject();
    }
}
