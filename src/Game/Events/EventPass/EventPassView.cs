/*
 * Keeps the page of one pass in step with the player's progress. SetEventPass chooses the pass,
 * rebuilds the progress bar if the pass is a different one, refreshes the page and scrolls to the
 * latest reward. While the view is enabled, unlock and progress messages run Refresh, which reads
 * everything again from the player's data. Claims come back from the columns to Claim, which
 * publishes them as messages, and purchases go through TryOpenBuyPopup. BuyEventPassPopupViewType
 * has to be set before that popup can open.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// Shows the pass of an event, with a column of two rewards for each step. The lower lane has to be bought; if nothing is sold, it isn't
/// shown.
/// </summary>
public sealed class EventPassView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public MessageHub MessageHub = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public IShopServiceWrapper ShopService = null!;
    [Install] public IShopZoneService ShopZoneService = null!;
    [UiRef] public ImageWithNumber EventProgress = null!;
    [UiRef] public MilestoneProgressBar Progressbar = null!;
    [UiRef(Own = true)] public GamePassButtonView BuyEventPassButtonView = null!;
    [UiRef] public SceneObject PurchasePanel = null!;
    [UiRef] public SceneObject Lanes = null!;
    [UiRef] public SceneObject PassLane = null!;
    [UiRef] public UiPooledItemsHandler RewardsContainer = null!;
    [UiRef] public ScrollView ScrollRect = null!;

    /// <summary>
    /// Both heights are 96 more than those of a reward column, so hiding the pass lane takes 284
    /// off the container and off each column alike.
    /// </summary>
    private const float HeightOfBothLanes = 760, HeightOfOneLane = 476;

    public UiViewType BuyEventPassPopupViewType = null!;

    private EntityId _eventPassId;

    private IZoneEventPassEventInfo Passes => InfoService.Player.EventPassEvents;

    public void SetEventPass(EntityId eventPassId)
    {
        // The markers depend only on the steps of the pass, so the same pass keeps its bar, and
        // progress made since the last call is animated by Refresh.
        if (eventPassId != _eventPassId)
        {
            _eventPassId = eventPassId;
            RebuildMarkers();
        }

        Refresh();
        Progressbar.RebuildIfNecessary();
        // Scrolling comes last, because the position refers to the columns that Refresh has just
        // filled and sized.
        ScrollToLatestReward();
    }

    /// <returns>False if the pass isn't on sale. Nothing opens in that case.</returns>
    public bool TryOpenBuyPopup(EntityId passId, Action onBought, Action? onCancelled = null)
    {
        if (!IsOnSale(passId))
            return false;
        UiService.OpenUi(BuyEventPassPopupViewType, new SingleShopOfferUiData(Passes.GetEventPassOfferId(passId), onBought, onCancelled));
        return true;
    }

    protected override void OnCreated() => BuyEventPassButtonView.GamePassButtonClickedEvent += Buy;

    protected override void OnEnabled()
    {
        // The content of the message is ignored, since Refresh reads the current state. OnDisabled
        // forgets these subscriptions, so that enabling the view again doesn't double them.
        MessageHub.Subscribe<ZoneEventPassUnlockedEvent>(_ => Refresh(), this);
        MessageHub.Subscribe<ZoneEventPassProgressEvent>(_ => Refresh(), this);
    }

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
    }

    /// <summary>
    /// The order matters: Counts rejects an invalid or inactive id before the offer of that pass is
    /// looked up.
    /// </summary>
    private bool IsOnSale(EntityId passId) => Passes.Counts(passId)
        && ShopService.ShopModel.HasShopOffer(Passes.GetEventPassOfferId(passId))
        && Passes.IsPassPurchaseAllowed(passId, TimeService.GetDateTimeNow());

    private List<ZoneEventPassRewardInfo> GetRewards() =>
        [.. Enumerable.Range(0, Passes.GetRewardCount(_eventPassId)).Select(index => Passes.GetRewardInfo(_eventPassId, index))];

    private void RebuildMarkers()
    {
        var markers = GetRewards().ConvertAll(static reward => reward.ProgressRequirement);
        // A bar needs at least two markers to show a distance, so a pass with one step or none
        // hides it.
        Progressbar.SceneObject.ActiveSelf = markers.Count > 1;
        Progressbar.SetMilestones(markers, 0);
        // The new pass starts at its own progress without an animation from the value of the
        // previous one.
        Progressbar.SetProgress(Passes.GetEventProgress(_eventPassId), instantly: true);
    }

    private void Refresh()
    {
        // A pass that is invalid or has ended leaves the page as it was last drawn.
        if (!Passes.Counts(_eventPassId))
            return;
        var progress = Passes.GetEventProgress(_eventPassId);
        var hasPass = Passes.IsPassUnlocked(_eventPassId);
        EventProgress.Set(Passes.GetEventProgressType(_eventPassId), progress);
        Progressbar.SetProgress(progress, instantly: false);
        PassLane.ActiveSelf = ShopService.ShowsPassLane(hasPass);
        Lanes.Get<LayoutItem>()!.Height = PassLane.ActiveSelf ? HeightOfBothLanes : HeightOfOneLane;
        RewardsContainer.Show(GetRewards(), (EventPassRewardColumnView column, ZoneEventPassRewardInfo reward) =>
            column.SetReward(_eventPassId, reward, hasPass, Passes.GetLastUnlockedIndex(_eventPassId), isFree => Claim(reward, isFree)));
        PurchasePanel.ActiveSelf = IsOnSale(_eventPassId);
        // A purchase that still waits for confirmation disables the button, so that the pass isn't
        // bought twice.
        BuyEventPassButtonView.UpdateView(
            ShopZoneService.HasWaitingOfferZoneConfirmations(Passes.GetEventPassOfferId(_eventPassId)), isUnlocked: hasPass);
    }

    private void Buy()
    {
        // Refresh runs after a purchase and after a cancellation. It also runs if the popup can't
        // open, which hides the purchase panel of a pass that is no longer on sale.
        if (!TryOpenBuyPopup(_eventPassId, Refresh, Refresh))
            Refresh();
    }

    private void ScrollToLatestReward()
    {
        // The whole screen is laid out, because a page that was never visible has no width yet.
        LayoutQueue.RebuildNow(SceneObject.GetInParents<UiCanvas>()!.Rectangle);
        var count = Passes.GetRewardCount(_eventPassId);
        // With 10 steps and 4 as the last unlocked index, the share is 0.4. An index of -1 is
        // raised to 0, and a pass without steps also gives 0, which avoids a division by zero.
        var share = count > 0 ? Math.Max(0, Passes.GetLastUnlockedIndex(_eventPassId)) / (float)count : 0;
        ScrollRect.NormalizedPosition = ScrollRect.NormalizedPosition with { X = share };
    }

    private void Claim(ZoneEventPassRewardInfo reward, bool isFree)
    {
        var goods = isFree ? reward.NormalReward : reward.PassReward;
        // The claim is published before the effects that show the goods.
        MessageHub.Publish(new ZoneClaimEventPassRewardAction { EventId = _eventPassId, RewardId = reward.EntityId, Free = isFree });
        MessageHub.Publish(new ResourcesDroppedEvent(goods, contributionAmount: goods.Value));
        MessageHub.ShowPrizes(InfoService, [goods]);
    }
}
