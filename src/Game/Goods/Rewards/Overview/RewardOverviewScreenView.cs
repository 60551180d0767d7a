using CardType = Pallmere.Game.Goods.RewardOverviewItemView.CardType;

namespace Pallmere.Game.Goods;

/// <summary>Shows the rewards that the player can accept or place.</summary>
public sealed class RewardOverviewScreenView : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public SceneObject Card = null!;
    [UiRef] public UiPooledItemsHandler ListContainer = null!;
    [UiRef] public ScrollView ScrollView = null!;

    private float? _leastWidth;

    private IZoneRewardOverviewInfo Overview => InfoService.Player.RewardOverview;

    /// <summary>
    /// Combines the records of each type into one entry. It has the place of the first record, and counts as seen if that one does.
    /// </summary>
    public static List<RewardItemViewData> SummarizeItems(IEnumerable<ZoneRewardOverviewItemState> items) =>
    [
        .. items.GroupBy(static item => item.ZoneType).Select(static same => new RewardItemViewData(
            same.Key, same.Sum(static item => item.Amount), same.First().WasSeenByUser, same.Max(static item => item.RewardLevel))),
    ];

    /// <summary>Moves the matching entries to the front, which reverses their order.</summary>
    public static void SortItemList(List<RewardItemViewData> list, Func<RewardItemViewData, bool> comesFirst)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i] is var item && comesFirst(item))
            {
                list.RemoveAt(i);
                list.Insert(0, item);
            }
        }
    }

    public override void SetInitialData(IUiData? data)
    {
        // New rewards come first, beginning with the newest.
        var items = SummarizeItems(Overview.GetAllItems().Reverse()).OrderBy(static item => item.WasSeenByUser).ToList();
        SortItemList(
            items, static item => ZoneKeyLookUp.HasArchetypeType(item.ZoneType, ZoneArchetype.UpgradeableLimitedProductionBuildingType));
        ListContainer.Show<RewardOverviewItemView,
            RewardItemViewData>(items, (card, item) => card.Init(item, CardTypeOf(item), () => Accept(item)));

        var focus = items.FindIndex(item => data is Config config && config.ItemToFocus == item.ZoneType);
        if (ListContainer.SpawnedItems.ElementAtOrDefault(Math.Max(focus, 0)) is not RewardOverviewItemView centred)
            return;
        if (focus >= 0)
            centred.Highlight();
        // The card grows until all rewards are in view, or until it fills the window. It may still be wide from the last time.
        var size = Card.Get<LayoutItem>()!;
        size.Width = _leastWidth ??= size.Width;
        LayoutQueue.RebuildNow((Rectangle)Transform);
        size.Width += ScrollView.Range.X;
        LayoutQueue.RebuildNow((Rectangle)Transform);
        ScrollView.ScrollTo((Rectangle)centred.Transform);
    }

    protected override void OnClosingView()
    {
        if (Overview.HasUnseenItems())
            MessageHub.Publish(new ZoneMarkAllRewardsAsSeenAction());
    }

    private CardType CardTypeOf(RewardItemViewData item) => !Overview.IsPlacedInBuildMode(item.ZoneType) ? CardType.Accept
        : InfoService.Player.Stage.CurrentStage == EntityIdConstants.HomeStage ? CardType.Place
        : CardType.Blocked;

    private void Accept(RewardItemViewData item)
    {
        // The mode for placing replaces this screen, so the screen doesn't close itself.
        if (Overview.IsPlacedInBuildMode(item.ZoneType))
        {
            MessageHub.Publish(new BuildMenuItemClickedEvent(item.ZoneType, PlaceFromRewards: true));
            return;
        }

        CloseView();
        MessageHub.Publish(new ZoneAcceptedRewardAction { ZoneType = item.ZoneType, Amount = item.Amount });
    }

    public readonly record struct Config(Key ItemToFocus) : IUiData;

    public readonly record struct RewardItemViewData(Key ZoneType, int Amount, bool WasSeenByUser, int Level);
}
