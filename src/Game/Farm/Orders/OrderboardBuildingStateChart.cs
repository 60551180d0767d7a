/*
 * Runs the world-side behaviour of the order board building as a state that holds two parallel
 * parts. One part is the injected child chart, whose result leads to success or fail; the other
 * moves between a state with the video bubble and one without. Entering the state and a set of
 * order, storage, level and event messages redraw the notes through UpdateOrderBoardView. The
 * notes and the bubble both depend on HasAvailableVideoAd, which is asked anew each time instead
 * of being stored.
 */
using static Pallmere.Game.Ui.GameWorldOverlayService.GameWorldOverlayType;
using NoteState = Pallmere.Game.Farm.OrderboardNoteView.NoteState;

namespace Pallmere.Game.Farm;

/// <summary>Updates the notes on the order board in the world, and shows a bubble while the order for a video is available.</summary>
public sealed class OrderboardBuildingStateChart : BaseOverlayStateChart
{
    public required BaseStateChart ChildState { get; init; }

    private static IUiData VideoAd => new ProductionOverlayItemView.OverlayViewData(Key.VideoAd);

    private IZoneOrderBoardInfo Board => InfoService.Stage.OrderBoard;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        // This state surrounds both parts, so that the part with the bubble ends together with the child.
        var running = editor.State("OrderboardState");
        var sides = running.Nest();
        var fork = sides.Fork("OverlayFork");
        init.Transition().Target(running);
        sides.Initial().Transition().Target(fork);
        fork.Transition().Target(sides.State("ChildState").NestWithResult(ChildState, success, fail));
        fork.Transition().Target(AddVideoAdStates(sides));

        running.Entry(UpdateOrderBoardView);
        // The bubble is hidden here as well because the child can finish while OverlayActiveState
        // is still current, or after UpdateOrderBoardView has shown the bubble itself.
        running.Exit(() => HideOverlay(VideoAdBlimp));
        UpdateOn<ZoneOrderAddedToBoardEvent>();
        UpdateOn<ZoneOrderDeleteAction>();
        UpdateOn<ZoneOrderCompleteEvent>();
        UpdateOn<ZoneStorageChangedEvent>();
        UpdateOn<ZoneCharacterLevelUpInfoEvent>();
        UpdateOn<TaskBoardSkipTimerExpiredEvent>();
        UpdateOn<ZoneParticipateOnMarketChallengeEventEvent>();
        UpdateOn<ZoneFinishedMarketChallengeEventEvent>();

        void UpdateOn<T>() where T : IMessage => running.EventEffect<T>(_ => UpdateOrderBoardView());
    }

    /// <summary>
    /// Returns the choice as the entry point, and each event leads back to it, so availability is
    /// checked again before a bubble is shown. For example, a finished cooldown with no video
    /// available ends in OverlayInactiveState again. Messages that carry an EntityId are filtered
    /// by it, so another building's video has no effect here.
    /// </summary>
    private IStateChartVertexEditor AddVideoAdStates(IStateChartEditor editor)
    {
        var choice = editor.Choice("HasVideoAdOrderChoice");
        var active = StateWithOverlay(editor, "OverlayActiveState", VideoAdBlimp, static () => VideoAd);
        var inactive = editor.State("OverlayInactiveState");

        choice.Transition().Condition(HasAvailableVideoAd).Target(active);
        choice.Transition().ElseCondition().Target(inactive);
        active.Event<ZoneVideoAdWatchedEvent>(message => message.EntityId == EntityId).Effect(UpdateOrderBoardView).Target(choice);
        inactive.Event<VideoAdCooldownFinishedEvent>(message => message.EntityId == EntityId).Target(choice);
        inactive.Event<VideoAdCycleFinishedEvent>(message => message.EntityId == EntityId).Target(choice);
        inactive.Event<ZoneFeatureUnlockedEvent>(static message => message.ZoneType == Key.OrderBoardVideoAdsFeature)
            .Target(choice);
        return choice;
    }

    private bool HasAvailableVideoAd() => InfoService.Player.VideoAdsPlacementInfo.HasAvailableVideoAd(EntityId, Now);

    /// <summary>
    /// Needs a loaded view with an OrderboardView on it, since neither lookup is checked for null.
    /// </summary>
    private void UpdateOrderBoardView()
    {
        var isMarket = InfoService.Player.Events.HasActiveEvent(Key.MarketChallengeEvent);
        foreach (var loader in WorldObject.ViewParent.GetAllInChildren<LoadViewStateChart>().Where(static loader => loader.IsActive))
            loader.SetPreferredVariation(isMarket ? AssetVariation.Event : AssetVariation.None);

        var view = WorldObject.LoadedView!.Get<OrderboardView>()!;
        for (var slot = 0; slot < view.OrderboardNoteViews.Length; slot++)
            view.UpdateWorldOrderboard(slot, StateOf(slot), Board.GetOrderCategory(slot));
        if (HasAvailableVideoAd() && !IsOverlayActive())
            ShowOverlay(VideoAdBlimp, VideoAd);
    }

    private NoteState StateOf(int slot)
    {
        // Notes can outnumber the ordinary slots. With GetSlotsAmount() at 6, notes 0 to 5 skip
        // this branch, while note 6 is Fulfilled if it is the video slot and a video is available,
        // and Locked otherwise. Returning here also keeps GetSlotData below from being asked for
        // an index past the ordinary slots.
        if (slot >= Board.GetSlotsAmount())
            return Board.IsVideoAdOrderSlot(slot) && HasAvailableVideoAd() ? NoteState.Fulfilled : NoteState.Locked;
        if (Board.IsOrderFulfillable(slot, Now))
            return NoteState.Fulfilled;
        return InfoService.Stage.Process.IsRunning(Board.GetSlotData(slot).CooldownProcessId, Now) ? NoteState.Pending : NoteState.Unlocked;
    }
}
