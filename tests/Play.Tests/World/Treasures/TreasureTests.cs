/*
 * Opens chests, gifts and an impostor as a player would and checks what they pay. The scripts note
 * the amounts first, act through clicks and compare afterwards, often across a restart, which
 * shows what was kept. player.Visit takes the player to a treasure, and player.Visited then names
 * it for the rest of the script. UnlockInTrouble alone runs through PlayOnline, since it needs a
 * server whose answers can be refused or lost.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;
using static Pallmere.Design.NewKeys;

namespace Pallmere.Play.Tests;

public sealed class TreasureTests
{
    private const string Treasures = "/pallmere/randomTreasure/collect";

    private static readonly PlaySetup Explorer = new() { Level = 13 };

    [Theory, InlineData(nameof(WoodenChest), 40), InlineData(nameof(GiftBox), 25)]
    public void A_treasure_gives_its_loot_and_is_still_gone_after_a_restart(string type, int coins)
    {
        Player.Play(Script, Explorer);

        IEnumerator Script(Player player)
        {
            yield return player.Visit(Design.Words.NewKey(type));
            // Held from before the click, because the wait below is for this very object to
            // disappear.
            var shown = player.ObjectOf(player.Visited);
            var before = player.AmountOf(SoftCurrency);
            player.Services.InteractionQueueService.PlayerControlLayer.TeleportToPosition(
                shown.Transform.Position + new Vector3(0, 0, -1.2f));
            yield return player.Click(player.Visited);
            yield return player.Until(() => !shown.IsAlive());

            yield return player.Restart();
            Assert.DoesNotContain(player.Visited, player.Entities);
            Assert.Equal(before + coins, player.AmountOf(SoftCurrency));
        }
    }

    [Fact]
    public void A_chest_is_opened_though_the_last_energy_has_gone_into_the_work_before_it() => Player.Play(OpenWithoutEnergy, Explorer);

    [Fact]
    public void A_key_opens_the_locked_chest_for_good_and_neither_a_restart_before_the_answer_nor_a_refusal_jams_it() =>
        Player.Play(Unlock, Explorer);

    [Fact]
    public void A_locked_chest_whose_answer_is_lost_has_been_opened_with_one_key() => Player.PlayOnline(UnlockInTrouble, Explorer);

    [Fact]
    public void The_sunken_chest_is_raised_in_steps_and_gives_its_reward_once() => Player.Play(Raise, Explorer);

    [Fact]
    public void An_impostor_lets_its_gifts_out_and_becomes_what_it_looked_like() => Player.Play(Unmask, Explorer);

    private static IEnumerator OpenWithoutEnergy(Player player)
    {
        yield return player.Visit(WoodenChest);
        var chest = player.Visited;
        var coins = player.AmountOf(SoftCurrency);
        yield return player.StandBefore(chest);
        var bush = player.NearestOf(ZoneArchetype.Collectable).First(player.CanClick);
        var price = player.Services.EnergyViewService.GetRemainingEnergyInvestment(bush);
        // Leaves exactly the price of the bush: with 30 energy and a price of 4, 26 are deducted,
        // and clearing it ends at 0.
        player.Arrange(game => game.ItemLogic.Deduct(new ZoneIntData(Energy, player.AmountOf(Energy) - price), useHardCurrency: false));
        yield return player.Clear(bush);
        // The chest is clicked without waiting for the bush, so its opening has to queue behind
        // that work. When the bush goes, energy is 0 and the coins are unchanged; the 40 coins
        // follow only with the chest.
        yield return player.Click(chest);
        yield return player.Until(() => !player.Entities.Contains(bush), what: "the bush to be cleared");
        Assert.Equal((0, coins), (player.AmountOf(Energy), player.AmountOf(SoftCurrency)));
        yield return player.Until(() => !player.Entities.Contains(chest), what: "the chest to be opened");
        Assert.Equal(coins + 40, player.AmountOf(SoftCurrency));
    }

    private static IEnumerator Unlock(Player player)
    {
        yield return player.Visit(LockedChest);
        player.Give(ChestKey, 1);
        var coins = player.AmountOf(SoftCurrency);
        yield return Ask();
        // Ask returns while the request is still waiting, so this restart falls before the answer.
        // The key must not have been spent by then.
        yield return player.Restart();
        Assert.Equal(1, player.AmountOf(ChestKey));

        var notices = player.Listen<ShowNotificationTextEvent>();
        player.Expect($"refused {nameof(ZoneCollectRandomTreasureAction)}");
        yield return Ask();
        // Taking the key away during the wait is what gets the request refused. One is given back
        // afterwards, and the third Ask must work on the same chest, ending with 0 keys and 120
        // more coins.
        player.Arrange(static game => game.ItemLogic.Deduct([new(ChestKey, 1)], useHardCurrency: false));
        yield return player.Until(() => notices.Exists(notice => notice.Text == Loca.GetText("ui.GenericNotifications.tryAgainLater")));
        player.Give(ChestKey, 1);
        yield return player.Wait(0.5f);
        yield return Ask();
        yield return player.ClaimRewards();

        yield return player.Restart();
        yield return player.Click(player.Visited);
        yield return player.Wait(1);
        Assert.False(player.IsOpen<LockableTreasureScreenView>());
        Assert.Equal((0, coins + 120), (player.AmountOf(ChestKey), player.AmountOf(SoftCurrency)));

        IEnumerator Ask()
        {
            yield return player.Click(player.Visited);
            yield return player.Wait(1.5f);
            yield return player.Picture("locked-chest");
            Assert.Equal(["10", "10", "2", "1"], Player.TextsOf(player.Screen<LockableTreasureScreenView>().RandomRewardsContainer));
            yield return player.Click<LockableTreasureScreenView>("OpenButton");
            // Ends with the spinner on the chest and not with the answer, so that callers can step
            // in between.
            yield return player.Until(
                () => player.BubbleOf(player.Visited, GameWorldOverlayService.GameWorldOverlayType.WaitingSpinner) != null);
            yield return player.Picture("locked-chest-waits");
        }
    }

    private static IEnumerator UnlockInTrouble(Player player)
    {
        yield return player.UntilDelivered();
        player.OpenStage(StageC1S3);
        player.TellServer();
        yield return player.Travel(StageC1S3);
        yield return player.UntilDelivered();
        yield return player.Visit(LockedChest);
        yield return player.UntilDelivered();
        player.Give(ChestKey, 2);
        player.TellServer();
        // Ask is an iterator, so nothing is clicked until it is run inside BeRefused or
        // LoseAnswer. Of the 2 keys, the refusal must cost none and the lost answer one, which
        // leaves 1.
        yield return player.BeRefused(Treasures, Ask());
        yield return player.LoseAnswer(Treasures, Ask(), nameof(RewardScreenView));
        Assert.Equal(1, player.AmountOf(ChestKey));

        IEnumerator Ask()
        {
            yield return player.Wait(1);
            yield return player.Click(player.Visited);
            yield return player.Wait(1);
            yield return player.Click<LockableTreasureScreenView>("OpenButton");
        }
    }

    private static IEnumerator Raise(Player player)
    {
        yield return player.Visit(SunkenChest);
        var chest = player.Visited;
        var sites = player.Services.ZoneInfoService.Stage.Construction;
        foreach (var material in (Key[])[WoodLogs, Plank, Stones])
            player.Give(material, 3);
        // The loop ends when the chest is no longer under construction; step only numbers the
        // pictures. The screen may stay open between steps, so the chest is clicked only when it
        // is closed.
        for (var step = 0; sites.IsUnderConstruction(chest); step++)
        {
            yield return player.Picture($"sunken-chest-{step}");
            if (!player.IsOpen<BuildableTreasureBuildingStagesScreen>())
                yield return player.Click(chest);
            yield return player.Wait(1);
            yield return player.Click(player.Screen<BuildableTreasureBuildingStagesScreen>().Card.CompleteStageButton);
            yield return player.Wait(2);
        }

        yield return player.Restart();
        // Read after the building and the restart, so that only the opening counts. The two clicks
        // together must add 250: 100 becomes 350, not 600.
        var coins = player.AmountOf(SoftCurrency);
        yield return player.Click(chest);
        yield return player.Wait(1);
        yield return player.Click(chest);
        yield return player.Picture("sunken-chest-open");
        Assert.Equal(coins + 250, player.AmountOf(SoftCurrency));
    }

    private static IEnumerator Unmask(Player player)
    {
        var bench = player.EntitiesOf(Deco_Bench)[0];
        var coins = player.AmountOf(SoftCurrency);
        // The bench keeps its id while its type changes to ImpostorBuilding and back, so the same
        // id finds it throughout. The 70 coins are the loot handed to the conversion.
        player.Arrange(game => game.ImpostorLogic.ConvertToImposter(bench, Deco_Bench, [new(SoftCurrency, 70)]));
        yield return player.Restart();
        Assert.Equal(ImpostorBuilding, player.ObjectOf(bench).ZoneType);
        yield return player.Click(bench);
        // The object is looked up anew at each check, and the Try form allows for the id having
        // none while one is exchanged for the other.
        yield return player.Until(() =>
            player.Services.GameWorldReferenceService.TryGetWorldReference(bench, out var shown) && shown.ZoneType == Deco_Bench);
        Assert.Equal(coins + 70, player.AmountOf(SoftCurrency));
    }
}
