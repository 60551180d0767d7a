/*
 * Sets the badge when enabled, or once the zone is ready if there is no player yet, and again at
 * each support message event.
 */
namespace Pallmere.Game.Hud;

/// <summary>Shows its badge while there is a message from the support that the player hasn't read.</summary>
public class SupportToolNotificationBadge : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;

    [UiRef] public BadgeView Badge = null!;

    public void UpdateBadge() => Badge.Show(IsBadgeDue());

    protected virtual bool IsBadgeDue() => InfoService.Player.AccountInfo.HasUnseenSupportToolMessage();

    /// <summary>
    /// Takes the flag from the event without asking IsBadgeDue. A subclass that adds conditions
    /// there must override this too, or the event could hide a badge that is still due.
    /// </summary>
    protected virtual void OnSupportToolUpdate(SupportToolMessageBadgeChangedEvent change) =>
        Badge.Show(change.HasUnseenSupportToolMessage);

    protected override void OnEnabled()
    {
        if (InfoService.Player != null)
            UpdateBadge();
        else
            MessageHub.Subscribe<ZoneReadyEvent>(OnZoneReady, this);
        MessageHub.Subscribe<SupportToolMessageBadgeChangedEvent>(OnSupportToolUpdate, this);
    }

    protected override void OnDisabled() => MessageHub.UnsubscribeAll(this);

    private void OnZoneReady(ZoneReadyEvent ready) => UpdateBadge();
}
