namespace Pallmere.Game.Events;

/// <summary>Shows a place in one of the season's rankings on the badge for its range of rewards.</summary>
public sealed class RiftPlaceView : CharacterWidget
{
    [UiRef] public Label RankingLabel = null!;
    [UiRef] public Image BadgeImage = null!;

    public EventRankingType RankingType;

    /// <summary>The badges of the first places. The last of them is used for the rest of the first range.</summary>
    public Sprite[] WinnerBadges = [];

    public Sprite SecondTierBadge = null!;
    public Sprite ThirdTierBadge = null!;
    public Sprite LastBadge = null!;

    /// <param name="place">The place, counted from 1, or a smaller number for none.</param>
    public void Show(int place)
    {
        RankingLabel.Text = place > 0 ? $"{place}" : "--";
        BadgeImage.Sprite = GetBadgeForRanking(place);
    }

    private Sprite GetBadgeForRanking(int place)
    {
        var (first, second, third) = (SizeOf(0), SizeOf(1), SizeOf(2));
        return place < 1 || place > first + second + third ? LastBadge
            : place > first + second ? ThirdTierBadge
            : place > first ? SecondTierBadge
            : WinnerBadges[Math.Min(place, WinnerBadges.Length) - 1];

        int SizeOf(int range) => Player.RiftInfo.GetRankingSectionInfo(range, RankingType, Now).PlayerAmount;
    }
}

/// <summary>
/// Shows the player's place in the current season. It asks the server once whenever it is started, and shows no place if that fails.
/// </summary>
public sealed class RiftRankingBadgeView : CharacterWidget, IStateChartSetup
{
    private static readonly IStateChartEvent StopUpdateEvent = StateChartFactory.CreateEvent("evStopUpdate");

    [UiRef] public Button RankingButton = null!;
    [UiRef] public RiftPlaceView RankingBadgeGroup = null!;
    [UiRef] public SceneObject LoadingSpinnerGroup = null!;

    private IStateChart? _stateChart;

    public void StartUpdatingRankingBadge() => (_stateChart ??= StateChartFactory.Create(SetupStateChart)).Start();

    public void StopUpdatingRankingBadge() => _stateChart?.Trigger(StopUpdateEvent);

    public void SetupStateChart(IStateChartEditor editor) =>
        editor.StateUntil("ButtonState", StopUpdateEvent).Nest(SetupButtonChart);

    private void SetupButtonChart(IStateChartEditor editor)
    {
        var hasSeason = editor.Choice("ActiveSeasonChoice");
        var (none, waiting, ready) = (editor.State("NoActiveSeason"), editor.State("waitingForResponseState"), editor.State("readyState"));

        editor.Initial().Transition().Target(hasSeason);
        hasSeason.Transition()
            .Condition(() => Player.RiftInfo.HasActiveRiftSeason() && !Player.RiftInfo.HasActiveSeasonEnded(Now))
            .Target(waiting);
        hasSeason.Transition().Target(none);
        none.Entry(() => RankingButton.SceneObject.ActiveSelf = false);
        waiting.Entry(() => ShowPlace(null));
        waiting.Do(RequestData);
        waiting.Transition().Target(ready);
        ready.Entry(() => ShowPlace(InfoService.Server.RiftsModel.GetOwnRank(EventRankingType.Normal) + 1));
    }

    private void RequestData(IStateChartDoActivity activity)
    {
        if (Player.RiftInfo.TryGetActiveRiftSeasonStartTime(out var start))
        {
            InfoService.Server.RiftsModel.RequestRanking(
                EntityIdConstants.RiftSeasonContainer, EventRankingType.Normal, activity, _ => ShowPlace(0), start);
        }
    }

    /// <param name="place">The place, counted from 1, or 0 for none. It is null until the server has answered.</param>
    private void ShowPlace(int? place)
    {
        RankingButton.SceneObject.ActiveSelf = true;
        RankingBadgeGroup.SceneObject.ActiveSelf = place != null;
        LoadingSpinnerGroup.ActiveSelf = place == null;
        if (place is { } known)
            RankingBadgeGroup.Show(known);
    }
}
