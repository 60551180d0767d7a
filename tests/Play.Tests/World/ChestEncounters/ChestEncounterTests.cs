/*
 * Plays the stray chest through the running game: each test hands an iterator to the player
 * harness, and the iterator yields clicks, waits and journeys and asserts on services and screens
 * between them. The id from GetChestsToGuideTowards is the thread through a script, since the
 * chest's object, bubble and spawn point are looked up by it. CannotPay is a detour inside the
 * keyless run and has to hand the diamonds back, because the paid opening that follows needs them.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Design.NewKeys;
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Play.Tests;

public sealed class ChestEncounterTests
{
    /// <summary>
    /// With a key the bubble reads 1/1, its button opens the screen and the diamonds stay
    /// untouched. Without one it reads 0/1, the chest itself is clicked, a refused payment comes
    /// first and 10 diamonds are then spent.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_chest_turns_up_at_home_waits_out_a_journey_and_opens_once(bool hasKey)
    {
        Player.Play(Script, new PlaySetup { Level = 10 });

        IEnumerator Script(Player player)
        {
            yield return player.Wait(1);
            var marker = Assert.Single(player.Services.ChestEncounterService.GetChestsToGuideTowards());
            yield return player.Travel(EntityIdConstants.StageC1S1);
            // Away from home the chest has no object in the world, but its id must stay valid: the
            // same marker is resolved again after the journey back.
            Assert.False(player.Services.GameWorldReferenceService.TryGetWorldReference(marker, out _));
            yield return player.Travel(EntityIdConstants.HomeStage);
            if (hasKey)
                player.Give(ChestKey, 1);
            yield return player.Wait(0.5f);
            yield return player.LookAt(player.ObjectOf(marker).Transform.Position);
            yield return player.Wait(0.5f);
            yield return player.Picture("stray-chest");
            var bubble = (GenericIconAndTextOverlayView)player.BubbleOf(marker, GameWorldOverlayType.ChestEncounter)!;
            Assert.Equal(hasKey ? "1/1" : "0/1", bubble.Text.Text);

            // Both balances are read before anything is paid, as the checks at the end compare
            // differences. CannotPay may run in between because it leaves the diamond balance as
            // it found it.
            var coins = player.AmountOf(SoftCurrency);
            var diamonds = player.AmountOf(HardCurrency);
            yield return hasKey ? player.Click(bubble.Button) : player.Click(marker);
            yield return player.UntilOpen<ChestEncounterView>();
            yield return player.Wait(1);
            yield return player.Picture($"stray-chest-shut-{hasKey}");
            var screen = player.Screen<ChestEncounterView>();
            if (!hasKey)
                yield return CannotPay(player, screen);
            yield return hasKey ? player.Click(screen.OpenWithKeyButton) : player.SpendDiamonds(screen.OpenWithHardCurrencyButtonView);
            yield return player.Wait(2);
            yield return player.Picture("stray-chest-open");
            yield return player.Click(screen.ClaimButton);
            yield return player.UntilMainHud();

            // Restarting before the checks makes them read what was kept, so a spent key or a
            // reward that lived in memory alone would fail here.
            yield return player.Restart();
            yield return player.Wait(1);
            Assert.Null(player.Services.ChestEncounterService.GetSpawnedChestBySpawnPointEntityId(marker));
            // The one key given is used up, so both runs end with 0 keys. Starting from 100
            // diamonds, the keyless run must end with 90.
            Assert.Equal((0, hasKey ? diamonds : diamonds - 10), (player.AmountOf(ChestKey), player.AmountOf(HardCurrency)));
            Assert.InRange(player.AmountOf(SoftCurrency) - coins, 150, 200);
            Assert.Empty(player.Services.ChestEncounterService.GetChestsToGuideTowards());
            yield return player.Restart(TimeSpan.FromDays(1));
            yield return player.Until(() => player.Services.ChestEncounterService.GetChestsToGuideTowards().Count == 1);
        }
    }

    /// <summary>
    /// One level gained from 9 reaches 10. No restart or day passes in between, so the chest has to
    /// be there as soon as the level-up screen is closed.
    /// </summary>
    [Fact]
    public void The_level_that_opens_the_chests_brings_the_first_one_at_once()
    {
        Player.Play(Script, new PlaySetup { Level = 9 });

        static IEnumerator Script(Player player)
        {
            player.GiveLevel();
            yield return player.UntilOpen<LevelUpScreenView>();
            yield return player.Wait(1);
            yield return player.Click<LevelUpScreenView>("OkButton");
            yield return player.UntilMainHud();
            var marker = Assert.Single(player.Services.ChestEncounterService.GetChestsToGuideTowards());
            yield return player.Click(marker);
            yield return player.UntilOpen<ChestEncounterView>();
        }
    }

    /// <summary>
    /// Needs the chest screen open. Draining the whole balance makes the price unaffordable, and
    /// the click must then give one notice and leave the screen open.
    /// </summary>
    private static IEnumerator CannotPay(Player player, ChestEncounterView screen)
    {
        var diamonds = player.AmountOf(HardCurrency);
        // Listening has to begin before the click, or the notice would be missed.
        var notices = player.Listen<ShowNotificationTextEvent>();
        player.Arrange(game => game.ItemLogic.Deduct(HardCurrency, diamonds, useHardCurrency: false));
        yield return player.Click(screen.OpenWithHardCurrencyButtonView.PremiumButton);
        yield return player.Wait(1);
        Assert.True(screen.IsOpen);
        Assert.Single(notices);
        player.Give(HardCurrency, diamonds);
    }

    /// <summary>
    /// Visits the shop twice: first with the chest still shut, then after it was paid for, when
    /// Escape must end at the main HUD and not at the used-up chest.
    /// </summary>
    [Fact]
    public void The_shop_leads_back_to_the_farm_when_the_chest_behind_it_is_open_already()
    {
        Player.PlayOnline(Script, new PlaySetup { Level = 10, HasShop = true });

        static IEnumerator Script(Player player)
        {
            yield return player.Wait(1);
            var chest = player.Services.ChestEncounterService.GetChestsToGuideTowards()[0];
            yield return player.Open<ChestEncounterView>(chest);
            yield return player.Click<ChestEncounterView>(nameof(ChestEncounterView.SeeOffersButton));
            player.Robot.Move(0, 0);
            yield return player.UntilOpen("CashShopView");
            yield return player.Wait(1);
            yield return player.Picture("stray-chest-offers");
            // Single fails on no match as well as on several, so the shop must show the key in
            // exactly one place.
            var keys = player.Screen<CashShopView>()
                .SceneObject.GetAllInChildren<ZoneTypeImage>()
                .Single(image => image.ZoneType == ChestKey);
            Assert.Contains(keys.SceneObject.GetInParents<CashShopCardBase>()!.BuyButton.BuyButton, Player.Reachable);
            yield return player.Escape();
            yield return player.UntilMainHud();
            yield return player.Open<ChestEncounterView>(chest);
            // This button belongs to the screen opened just now and is used again after the price
            // was declined, which works because that screen must still be open.
            var buyButton = player.Screen<ChestEncounterView>().OpenWithHardCurrencyButtonView;
            yield return player.Click(buyButton.PremiumButton);
            yield return player.UntilOpen<ButtonConfirmView>();
            yield return player.Escape();
            yield return player.Wait(1);
            Assert.True(player.IsOpen<ChestEncounterView>(), "Saying no to the price leads to the shop.");
            yield return player.SpendDiamonds(buyButton);
            yield return player.Ask("CashShopView", new CashShopData(OfferType.Premium));
            yield return player.UntilOpen("CashShopView");
            yield return player.Escape();
            yield return player.UntilMainHud();
        }
    }
}
