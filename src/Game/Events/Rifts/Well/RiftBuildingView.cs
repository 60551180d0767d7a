/*
 * Shows or hides a set of portal objects according to the player's rift: OnStarted applies the
 * state stored in the rift info once, and messages received while the component is enabled switch
 * it afterwards.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the portal of the Old Well while a rift is being generated or is open.</summary>
public sealed class RiftBuildingView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public MessageHub MessageHub = null!;

    public required List<SceneObject> ActivePortalObjects { get; init; }

    protected override void OnStarted() => SetRiftPortalVisible(InfoService.Player.RiftInfo.HasActiveRiftSlot());

    protected override void OnEnabled()
    {
        // The portal lights up when generation starts, before its success is known, so a failure
        // has to darken it again.
        MessageHub.Subscribe<RiftsService.StartGeneratingRiftEvent>(_ => SetRiftPortalVisible(true), this);
        MessageHub.Subscribe<RiftsService.FailedGeneratingRiftEvent>(_ => SetRiftPortalVisible(false), this);
        MessageHub.Subscribe<ZoneFinishedActiveRiftEvent>(_ => SetRiftPortalVisible(false), this);
    }

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
    }

    private void SetRiftPortalVisible(bool visible) => ActivePortalObjects.ForEach(portal => portal.ActiveSelf = visible);
}
