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
}
