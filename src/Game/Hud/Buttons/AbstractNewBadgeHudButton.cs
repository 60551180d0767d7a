/*
 * Runs a subclass's badge check for as long as the button is enabled. Enabling calls the subclass
 * hook, checks once and then subscribes to the tick; disabling calls the other hook and
 * unsubscribes.
 */
namespace Pallmere.Game.Hud;

/// <summary>A button with a badge. It checks once a second whether there is something new behind it.</summary>
public abstract class AbstractNewBadgeHudButton : Component
{
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IInfoService InfoService = null!;

    [UiRef] public BadgeView NewBadge = null!;

    public void StartUpdatingBadges()
    {
        // Checks at once, so that the badge doesn't stay out of date until the first tick.
        UpdateBadges(0);
        TickProvider.Subscribe(UpdateBadges, SubscriptionOrigin.Zone, TriggerType.OncePerSecondGameTime);
    }

    public void StopUpdatingBadges() => TickProvider.Unsubscribe(UpdateBadges, TriggerType.OncePerSecondGameTime);

    protected abstract void UpdateBadges(float delta);

    protected virtual void OnEnableInternal() { }

    protected virtual void OnDisableInternal() { }

    /// <summary>
    /// Sealed, so a subclass can't lose the subscription by leaving out a base call.
    /// </summary>
    protected sealed override void OnEnabled()
    {
        OnEnableInternal();
        StartUpdatingBadges();
    }

    protected sealed override void OnDisabled()
    {
        OnDisableInternal();
        StopUpdatingBadges();
    }
}
