namespace Pallmere.Game.Shop;

public sealed class PotionWagonView : Component
{
    public required Animator Animator { get; init; }

    public void SetOpen(bool isOpen) => Animator.SetBool("IsActive", isOpen);
}

/// <summary>Hangs over the closed wagon, and counts down to its next video.</summary>
public sealed class PotionWagonTimerView : GameWorldOverlayItemView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public TimerWithColor Timer = null!;

    public override void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData)
    {
        Timer.StopTimerUpdate();
        Timer.StartTimerUpdate(() => InfoService.Player.VideoAdsInfo.GetTimeToNextPossibleAdWatch(EntityId, TimeService.GetDateTimeNow()));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Timer.StopTimerUpdate();
    }
}
