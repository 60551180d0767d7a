/*
 * Moves notices from the service's queue through a small pool of sliders. ShowNextNotification
 * drives this: it runs on opening, on each poll message, every 200 ms of game time and whenever a
 * slider arrives, and each call takes at most one step. It either moves the top slider down or
 * fills the free top place. Sliders leave when they expire or become outdated, and Release returns
 * them to the pool.
 */
using Game.Utils;

namespace Pallmere.Game.Hud;

/// <summary>Shows at most two notices. A new one appears at the top and moves the older one down.</summary>
public sealed class NotificationSliderContainerView : GameUiView
{
    private const int MostSliders = 2;

    [Install] public ITickProvider TickProvider = null!;
    [Install] public INotificationService NotificationService = null!;
    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;

    [UiRef] public Template NotificationSliderViewTemplate = null!;
    [UiRef] public Rectangle TopVisiblePosition = null!;
    [UiRef] public Rectangle HiddenPosition = null!;

    /// <summary>The visible notices, oldest first.</summary>
    private readonly List<NotificationSliderView> _activeSliders = [];
    private SimplePool<NotificationSliderView> _notificationSliderPool = null!;
    /// <summary>
    /// Null while the top place is free. A slider that moves down leaves this field but stays in
    /// _activeSliders.
    /// </summary>
    private NotificationSliderView? _topPosSliderView;

    /// <summary>The area in which a new notice comes to rest, measured from the centre of the canvas.</summary>
    public Rect TopPlace => new(TopVisiblePosition.LocalPosition.AsVector2() + TopVisiblePosition.Rect.Min, TopVisiblePosition.Size);

    public void SliderReachedFinalPosition(NotificationSliderView slider)
    {
        // An inactive slider has left the screen and goes back to the pool. One that is still
        // active has only reached its place.
        if (!slider.SceneObject.ActiveSelf)
            Release(slider);
        ShowNextNotification();
    }

    protected override void OnLoaded() => _notificationSliderPool = new SimplePool<NotificationSliderView>(MakeSlider, MostSliders);

    protected override void OnOpenedView()
    {
        MessageHub.Subscribe<PollNotificationSliderQueueEvent>(_ => ShowNextNotification(), this);
        MessageHub.Subscribe<NotificationsOutdatedEvent>(RemoveOutdated, this);
        TickProvider.Subscribe(UpdateSliderExpirationTime, SubscriptionOrigin.Zone, TriggerType.OncePer200MsGameTime);
        ShowNextNotification();
    }

    protected override void OnClosed()
    {
        TickProvider.Unsubscribe(UpdateSliderExpirationTime, TriggerType.OncePer200MsGameTime);
        // Release removes the slider from the list, which ends this loop and would break a
        // foreach.
        while (_activeSliders is [.., var slider])
            Release(slider);
    }

    private void ShowNextNotification()
    {
        if (!NotificationService.AreNotificationsAllowed()
            || NotificationService.NotificationQueueCount() == 0
            || _activeSliders.Count >= MostSliders)
        {
            return;
        }

        if (_topPosSliderView != null)
        {
            // The new notice stays in the queue for now. With A on top and B waiting, this call
            // sends A down, and a later one, such as when A arrives, brings B in.
            MoveSlidersDown();
            return;
        }

        // A bubble covers the place, so the notice stays queued and the timer tries again.
        if (GameWorldOverlayService.HasBubbleInUse(TopPlace, EntityId.Invalid))
            return;
        var notice = NotificationService.DequeueNotification();
        // Counts the others of this type before they are removed. With three in the queue, one is
        // taken out and two are left, which gives 1 + 2 = 3.
        var amount = 1 + NotificationService.GetAmountOfNotificationsForType(notice.Key);
        NotificationService.RemoveNotificationsForType(notice.Key);
        _topPosSliderView = _notificationSliderPool.Spawn();
        _activeSliders.Add(_topPosSliderView);
        _topPosSliderView.SetData(notice, amount);
        _topPosSliderView.MoveIn();
        MessageHub.Publish(new NotificationSliderIsShownEvent(notice));
    }

    private void MoveSlidersDown()
    {
        // A slider that is still moving in, or has no room below, stays on top. The next call
        // tries again.
        if (_topPosSliderView!.IsMoving || !_topPosSliderView.HasRoomBelow)
            return;
        _topPosSliderView.MoveDown();
        _topPosSliderView = null;
    }

    private void UpdateSliderExpirationTime(float deltaTime)
    {
        foreach (var slider in _activeSliders)
        {
            // A slider that expires while moving is sent out by a later tick, after it has come to
            // rest.
            if (slider.ExpirationTime <= Time.SinceStart && !slider.IsMoving)
                slider.MoveOut();
        }

        // A notice may have waited until its place was free.
        ShowNextNotification();
    }

    private void RemoveOutdated(NotificationsOutdatedEvent message)
    {
        foreach (var slider in _activeSliders)
        {
            if (message.IsOutdated(slider.Data))
                slider.MoveOut();
        }
    }

    private void Release(NotificationSliderView slider)
    {
        slider.SceneObject.ActiveSelf = false;
        _activeSliders.Remove(slider);
        _notificationSliderPool.Despawn(slider);
        // Without this, the top place would count as taken by a slider that is back in the pool,
        // and no further notice could come in.
        if (_topPosSliderView == slider)
            _topPosSliderView = null;
    }

    private NotificationSliderView MakeSlider()
    {
        var slider = NotificationSliderViewTemplate.Instantiate(SceneObject).Get<NotificationSliderView>()!;
        slider.Container = this;
        slider.SceneObject.ActiveSelf = false;
        return slider;
    }
}
