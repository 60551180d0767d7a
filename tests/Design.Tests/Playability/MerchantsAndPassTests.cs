/*
 * Checks the seasons of the pass, its tasks and the pedlar's offers in the exported design. No
 * test plays the game; they read the records and compare levels, dates and counts.
 */
using Modules.ZoneSimulation.Logic;

namespace Pallmere.Design.Tests;

public sealed class MerchantsAndPassTests
{
    private readonly IZoneGameDesign _design = new ExportedGame().Simulation.GameDesign;

    [Fact]
    public void Seasons_follow_each_other_without_a_gap_and_have_what_their_screens_ask_for()
    {
        var seasons = _design.GoldenPassEvents.OrderBy(season => season.EventStartingTime).ToList();

        // Pairs each season with the next one. The start is kept in ticks, and start plus duration
        // must be exactly the next start, so neither a gap nor an overlap passes.
        Assert.All(seasons.Zip(seasons.Skip(1)), pair => Assert.Equal(
            new DateTime(pair.First.EventStartingTime).AddDays(pair.First.EventDurationInDays),
            new DateTime(pair.Second.EventStartingTime)));
        var track = seasons[0].Rewards;
        // Requirements must rise strictly, so two columns can't be reached at the same progress.
        Assert.All(track.Zip(track.Skip(1)), pair => Assert.True(pair.First.ProgressRequirement < pair.Second.ProgressRequirement));
        Assert.True(track.Count(column => column.IsMilestoneReward) >= 3);
    }

    [Fact]
    public void A_task_asks_only_for_goods_of_its_level() => Assert.All(_design.GoldenPassTasks, task =>
        Assert.InRange(FirstLevelOf(task.LevelBasedTaskGoal.Data.ZoneType), 0, task.MinLevel));

    // The screen identifies offers by their slots, so it would buy the wrong offer after an empty slot.
    [Fact]
    public void The_pedlar_can_fill_every_slot_from_his_first_day()
    {
        var pedlar = _design.MerchantBuildingConfig.Get(Key.GiftMerchant);
        // Only offers whose goods are unlocked no later than the pedlar's building count as open
        // on his first day.
        var open = pedlar.Offers.FindAll(offer => FirstLevelOf(offer.Offer.ZoneType) <= FirstLevelOf(pedlar.BuildingType));

        Assert.Equal(pedlar.MaxSlotAmount, pedlar.Distributions[^1].OfferTypes.Count);
        Assert.Equal(open.Count, open.DistinctBy(offer => offer.Offer.ZoneType).Count());
        // If the last distribution has two slots of a kind, at least two open offers of that kind
        // are needed.
        Assert.All(pedlar.Distributions[^1].OfferTypes.CountBy(kind => kind), slots =>
            Assert.True(open.Count(offer => offer.OfferType == slots.Key) >= slots.Value));
    }

    /// <summary>
    /// Gives 0 for what has no unlock level, which then counts as open from the start.
    /// </summary>
    private int FirstLevelOf(Key type) => _design.UnlocksByType.TryGet(type)?.UnlockLevels?.FirstOrDefault() ?? 0;
}
