/*
 * Runs a small state chart behind the ranking button. If a season is running, the chart shows a
 * spinner, requests the ranking, and then reads the player's own rank from the rankings model;
 * otherwise it hides the button. The owner starts and stops it through the two public methods, and
 * a new start repeats the season check and the request.
 */
namespace Pallmere.Game.Events;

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

    /// <summary>
    /// The chart is built on the first start and reused afterwards. Stopping before any start does
    /// nothing.
    /// </summary>
    public void StartUpdatingRankingBadge() => (_stateChart ??= StateChartFactory.Create(SetupStateChart)).Start();

    public void StopUpdatingRankingBadge() => _stateChart?.Trigger(StopUpdateEvent);

    public void SetupStateChart(IStateChartEditor editor) =>
        editor.StateUntil("ButtonState", StopUpdateEvent).Nest(SetupButtonChart);

    private void SetupButtonChart(IStateChartEditor editor)
    {
        var hasSeason = editor.Choice("ActiveSeasonChoice");
        var none = editor.State("NoActiveSeason");
        var waiting = editor.State("waitingForResponseState");
        var ready = editor.State("readyState");

        editor.Initial().Transition().Target(hasSeason);
        hasSeason.Transition()
            .Condition(() => Player.RiftInfo.HasActiveRiftSeason() && !Player.RiftInfo.HasActiveSeasonEnded(Now))
            .Target(waiting);
        hasSeason.Transition().Target(none);
        none.Entry(() => RankingButton.SceneObject.ActiveSelf = false);
        waiting.Entry(() => ShowPlace(null));
        waiting.Do(RequestData);
        waiting.Transition().Target(ready);
        // The model counts ranks from 0 and the badge counts places from 1, so rank 0 is shown as
        // 1. A rank of -1 would become 0, which is shown as no place.
        ready.Entry(() => ShowPlace(InfoService.Server.RiftsModel.GetOwnRank(EventRankingType.Normal) + 1));
    }

    private void RequestData(IStateChartDoActivity activity)
    {
        if (Player.RiftInfo.TryGetActiveRiftSeasonStartTime(out var start))
        {
            // A failure bypasses the ready state's entry: the callback itself replaces the spinner
            // with an empty place.
            InfoService.Server.RiftsModel.RequestRanking(
                EntityIdConstants.RiftSeasonContainer, EventRankingType.Normal, activity, _ => ShowPlace(0), start);
        }
    }

    /// <param name="place">The place, counted from 1, or 0 for none. It is null until the server has answered.</param>
    private void ShowPlace(int? place)
    {
        // An earlier run without a season may have hidden the button.
        RankingButton.SceneObject.ActiveSelf = true;
        RankingBadgeGroup.SceneObject.ActiveSelf = place != null;
        LoadingSpinnerGroup.ActiveSelf = place == null;
        if (place is { } known)
            RankingBadgeGroup.Show(known);
    }
}
