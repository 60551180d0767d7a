/*
 * Lists what a chest can contain, under a headline with the progress that the chest stands for.
 * Fill writes the headline and the currency icons and then builds the rows, while a change of the
 * daily prize rebuilds just the rows. Both paths meet in UpdateChestRewards, which clears the pool
 * before it spawns anything.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows the contents of a chest in Firefly Night. Its data is the chest's record.</summary>
public sealed class ChestEventChestContentTooltipView : GameTooltipView
{
    [UiRef] public Label HeadlineText = null!;
    [UiRef] public ZoneTypeImage[] ProgressItem = [];
    [UiRef] public UiPooledItemsHandler ContentItems = null!;

    private ZoneChestConfig Chest => (ZoneChestConfig)Extra!;

    protected override void OnOpenedView() =>
        MessageHub.Subscribe<ChestEventService.DailyPrizeChangedEvent>(_ => UpdateChestRewards(), this);

    protected override void Fill()
    {
        var currency = Player.ChestEvents.GetActiveEventProgressCurrency();
        var progress = Chest.ProgressValue;
        HeadlineText.Text = Loca.GetText("ui.tooltip.chestProgress", progress, UiLoca.NameOf(currency, progress));
        ProgressItem.ShowEach([.. Enumerable.Repeat(currency, progress)], static (image, type) => image.ZoneType = type);
        UpdateChestRewards();
    }

    private void UpdateChestRewards()
    {
        ContentItems.DespawnAll();
        if (Player.ChestEvents.GetCurrentDailyPrize(Now) is { ZoneType: not Key.None, Value: not 0 } prize)
            AddRow(prize, Chest.DailyPrizeChance, isDaily: true);
        foreach (var reward in Chest.Rewards)
            AddRow(reward.Value, reward.Weight, isDaily: false);
    }

    private void AddRow(ZoneIntData reward, int chance, bool isDaily)
    {
        // The parity comes from the rows spawned so far. With a daily prize in row one, the
        // chest's first reward sees a count of 1 and gets the background.
        var isOdd = ContentItems.SpawnedItems.Count % 2 == 1;
        ContentItems.Spawn<ChestEventChestContentTooltipChanceItemView>()
            .Setup(reward.ZoneType, reward.Value, chance, isOdd, isDaily, false);
    }
}
