namespace Pallmere.Play.Tests;

public class TreasureTests
{
    [Theory]
    [InlineData(ZoneArchetype.TreasureChest, 40)]
    [InlineData(ZoneArchetype.GiftableTreasure, 25)]
    public void A_treasure_gives_its_loot_and_is_still_gone_after_a_restart(ZoneArchetype kind, int coins)
    {
        Player.Play(Script);

        IEnumerator Script(Player player)
        {
            yield return player.Travel(EntityIdConstants.StageC1S1);
            var (treasure, before) = (Assert.Single(player.EntitiesOf(kind)), Coins());
            var shown = player.ObjectOf(treasure).SceneObject;
            yield return player.Click(treasure);
            yield return player.Picture($"{kind}-shut");
            yield return player.Until(() => Coins() > before);
            yield return player.Wait(0.5f);
            yield return player.Picture($"{kind}-opened");
            yield return player.Until(() => !shown.IsAlive());

            yield return player.Restart();
            Assert.Empty(player.EntitiesOf(kind));
            Assert.Equal(before + coins, Coins());

            long Coins() => player.Services.ZoneInfoService.Player.SoftCurrency.GetAmount();
        }
    }

    [Fact]
    public void The_key_from_the_first_chest_opens_the_locked_one_for_good()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.Travel(EntityIdConstants.StageC1S1);
            var (locked, key) = (player.EntitiesOf(ZoneArchetype.LockableTreasure)[0], Pallmere.Design.NewKeys.ChestKey);
            yield return player.Click(player.EntitiesOf(ZoneArchetype.TreasureChest)[0]);
            yield return player.Until(() => player.AmountOf(key) == 1);
            var coins = player.AmountOf(ZoneTypeNames.Key.SoftCurrency);
            yield return player.Click(locked);
            yield return player.Wait(2);
            yield return player.Picture("locked-chest");
            yield return player.Click<LockableTreasureScreenView>("OpenButton");
            yield return player.ClaimRewards();

            yield return player.Restart();
            yield return player.Click(locked);
            yield return player.Wait(1);
            yield return player.Picture("unlocked-chest");
            Assert.False(player.IsOpen<LockableTreasureScreenView>());
            Assert.Equal(0, player.AmountOf(key));
            Assert.Equal(coins + 120, player.AmountOf(ZoneTypeNames.Key.SoftCurrency));
        }
    }
}
