namespace Pallmere.Game.MergeBoard;

/// <summary>
/// Opens the merge board. The button has a badge while a producer is ready, and an arrow while the player is guided to the board.
/// </summary>
public sealed class HudMergeTwoButtonView : FeatureUnlockedGameUiView
{
    [UiRef] public UiGuidancePointer GuidanceArrow = null!;

    [Install] private readonly IDeepLinkGuidanceService _guidanceService = null!;
    [UiRef] private readonly SceneObject _rewardNotificationBadge = null!;

    protected override void SetupUnlockedState(IStateChartEditor editor)
    {
        var visible = editor.State("Visible");
        editor.Initial().Transition().Target(visible);
        visible.Entry(HandleGuidance);
        visible.Entry(HandleNotificationBadge);
        visible.EventDelayed<MergeTwoPendingGiftAdded>().Effect(HandleNotificationBadge);
        visible.EventDelayed<GuidanceInHudEvent>().Effect(HandleGuidance);
    }

    private void HandleNotificationBadge() =>
        _rewardNotificationBadge.ActiveSelf =
            InfoService.Player.MergeTwoPendingGiftsInfo.ContainsProducerGift(Key.MergeTwoTestBoard);

    private void HandleGuidance()
    {
        if (_guidanceService.CurrentGuidance.Response == GuidanceResponse.FoundInMergeOrder)
            GuidanceArrow.ShowGuidanceArrow();
        else
            GuidanceArrow.HideGuidanceArrow();
    }
}
