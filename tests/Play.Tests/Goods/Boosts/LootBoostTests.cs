/*
 * Buys the bell tower's boost in a running game and follows its screen from an offer that can't be
 * paid, through the purchase and the countdown, back to the offer. The screen object is fetched
 * once and used again after it has been closed and reopened.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Design.NewKeys;

namespace Pallmere.Play.Tests;

public sealed class LootBoostTests
{
    [Fact]
    public void The_bell_tower_sells_its_boost_counts_it_down_and_offers_it_again() => Player.Play(Script, new PlaySetup { Level = 17 });

    private static IEnumerator Script(Player player)
    {
        yield return player.Visit(BellTower);
        var boost = player.Services.ZoneInfoService.GameDesign.StageResourceBoosts.Get(BellBoost);
        yield return Open();
        var screen = player.Screen<StageResourceLootBoostScreenView>();
        Assert.False(screen.ActivateBoostButton.Interactable);
        yield return player.Escape();

        // Exactly the price is given, so the balance of 0 checked below proves that the whole cost
        // was taken.
        player.Give(boost.BoostActivationCost.ZoneType, boost.BoostActivationCost.Value);
        yield return Open();
        yield return player.Picture("loot-boost-offer");
        yield return player.Click(screen.ActivateBoostButton);
        yield return player.Until(() => screen.Running.ActiveSelf);
        yield return player.Wait(0.5f);
        yield return player.Picture("loot-boost-running");
        Assert.Equal(0, player.AmountOf(boost.BoostActivationCost.ZoneType));
        // The duration comes from the design data, so the test follows when the balancing changes.
        yield return player.Skip(TimeSpan.FromSeconds(boost.BoostDuration));
        yield return player.Until(() => screen.Offer.ActiveSelf);

        IEnumerator Open()
        {
            yield return player.Click(player.Visited);
            yield return player.UntilOpen<StageResourceLootBoostScreenView>();
            yield return player.Wait(1.5f);
        }
    }
}
