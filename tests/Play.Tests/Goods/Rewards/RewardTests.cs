/*
 * Plays through the ways in which a reward reaches the player: icons that fly to the HUD, prizes
 * to place, level-ups, the rewards window and chests of cards. Scripts start a reward by playing,
 * by giving goods or by publishing the event or command for it, then compare what the screens show
 * with the messages they have recorded. Much of this is about order and timing: windows wait for
 * one another, numbers change only when icons land, and a claim counts once. The waits are
 * therefore part of what is tested, and changing them can change what a check proves.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class RewardTests
{
    [Fact]
    public void What_is_cleared_flies_to_the_hud_and_is_counted_as_it_lands()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var bush = player.NearestOf(ZoneArchetype.Collectable)[0];
            // Both recorders must be in place before the first click, or early messages would be
            // lost.
            var loot = player.Listen<ZoneLootCollectedEvent>();
            var landed = player.Listen<ResourceDropArrivedEvent>();
            var experience = player.Screen<HudProfileView>().XpText!;
            var before = experience.Text;
            yield return player.Click(bush);
            yield return player.Wait(0.5f);
            yield return player.Click(bush);
            yield return player.Until(() => loot.Count > 0);
            yield return player.Wait(0.5f);
            // The loot has been granted by now, but its icons are still on their way, so the HUD
            // must still show the old number.
            Assert.NotEmpty(Player.GoodsInFlight);
            Assert.Equal(before, experience.Text);
            yield return player.Picture("goods-fly");

            yield return player.Until(() => landed.Exists(static icon => icon.Resource == CharacterXp), 2);
            Assert.NotEqual(before, experience.Text);
            // The experience may land before the rest, so the other icons get another second
            // before they are counted.
            yield return player.Wait(1);
            // Small amounts fly as one icon per unit: a good with the value 3 must have landed
            // three times.
            Assert.All(
                loot.SelectMany(static found => found.LootList),
                good => Assert.Equal(good.Value, landed.Count(icon => icon.Resource == good.ZoneType)));

            // Arrivals from the bush would spoil the exact comparison below.
            landed.Clear();
            player.Publish(new ResourcesDroppedEvent(SoftCurrency, 500));
            yield return player.Wait(2.5f);
            // A large amount is bundled: 500 coins arrive as 20 icons with equal messages, not as
            // 500.
            Assert.Equal(Enumerable.Repeat(new ResourceDropArrivedEvent(SoftCurrency, 20), 20), landed);
            // The published event only makes icons fly. It adds nothing to the stock, so the HUD
            // still shows 0 after they have landed.
            Assert.Equal("0", player.Screen<HudSoftCurrencyView>().SceneObject.GetInChildren<Label>()!.Text);
            Assert.True(player.Services.UiReferenceService.HasUiReference(new(UiSoftCurrencyBarImage, default, default)));
        }
    }

    [Fact]
    public void The_next_prize_comes_when_the_first_has_been_placed()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            Key[] prizes = [Design.NewKeys.Deco_StonePig, Design.NewKeys.Deco_CornArch];
            // Both prizes are announced before anything is clicked, so the second one really has
            // to wait its turn.
            foreach (var prize in prizes)
            {
                player.Give(prize, 1);
                player.Services.MessageHub.ShowPrizes(player.Services.ZoneInfoService, [new(prize, 1)]);
            }

            yield return player.Click<RewardScreenView>("PlaceButton");
            yield return player.UntilOpen<ConfirmPanelView>();
            yield return player.Wait(1);
            // While the first prize is still being placed, the second must stay hidden, or it
            // would cover the preview.
            Assert.False(player.IsOpen<RewardScreenView>());
            yield return player.ConfirmPreview();
            Assert.Single(player.EntitiesOf(prizes[0]));
            yield return player.UntilOpen<RewardScreenView>();
            yield return player.Wait(1);
            yield return player.Picture("second-prize");
            Assert.Contains(UiLoca.NameOf(prizes[1]), Player.TextsOf(player.Screen<RewardScreenView>()));
        }
    }

    [Fact]
    public void A_click_that_was_meant_for_the_farm_does_not_close_what_comes_after_a_window()
    {
        Player.Play(Script, new PlaySetup { Level = 2 });

        static IEnumerator Script(Player player)
        {
            // The storage window is open when the level is given, so the level-up has to wait
            // until that window closes.
            yield return player.Ask(nameof(StorageScreenView));
            player.GiveLevel();
            yield return CloseAndClickOn<LevelUpScreenView>(player, static screen => screen.OkButton);
            yield return player.Settle();

            yield return player.Ask(nameof(StorageScreenView));
            player.BeginChat();
            yield return CloseAndClickOn<DialogScreenView>(player, static screen => screen.DoneButton);
        }

        // Expects a window to be open and a TView to be waiting behind it. Escape closes the
        // first, and the view that follows is then clicked twice: at once, which must do nothing,
        // and half a second later, which must close it.
        static IEnumerator CloseAndClickOn<TView>(Player player, Func<TView, Button> button) where TView : UiPresenter
        {
            yield return player.Wait(2);
            player.Robot.Hit(KeyCode.Escape);
            yield return player.UntilOpen<TView>();
            // Stands for a click that was already on its way when the view appeared, so it comes
            // without any pause.
            yield return player.Click(button(player.Screen<TView>()).SceneObject);
            yield return player.Wait(0.5f);
            Assert.True(player.IsOpen<TView>());
            yield return player.Click(button(player.Screen<TView>()));
            yield return player.UntilClosed<TView>();
        }
    }

    [Fact]
    public void Each_new_level_is_shown_once_and_its_building_waits_behind_the_rewards_button()
    {
        Player.Play(Script, new PlaySetup { Level = 2 });

        static IEnumerator Script(Player player)
        {
            Assert.False(player.Screen<RewardHudButton>().Button.IsActive);
            // Enough experience for two levels at once, from 2 to 4, so two level-up screens have
            // to come one after the other.
            player.Give(CharacterXp, 40 + 75);
            yield return player.UntilOpen<LevelUpScreenView>();
            yield return player.Wait(1);
            yield return player.Picture("level-up");
            Assert.Equal("3", player.Screen<LevelUpScreenView>().LevelText.Text);
            Assert.Equal(["60", "30", "30", "5"], Player.TextsOf(player.Screen<LevelUpScreenView>().LevelRewardView).Take(4));
            Assert.Single(Player.TextsOf(player.Screen<LevelUpScreenView>()), "Sawmill");
            Assert.Equal(PGB_Bakery, player.Screen<LevelUpScreenView>().LevelRewardView.FindHero(10));
            // Slots at the same height form a row. A row may hold only generated pictures or only
            // others: true and true leave one distinct value and pass, true and false leave two
            // and fail.
            var rows = player.Screen<LevelUpScreenView>().SceneObject.GetAllInChildren<UnlockRewardSlotView>()
                .GroupBy(static slot => Player.PlaceOf(slot.SceneObject).Y, static slot => AssetService.IsGeneratedAsset(slot.Icon.ZoneType));
            Assert.All(rows, static photographs => Assert.Single(photographs.Distinct()));
            yield return player.Click<LevelUpScreenView>("OkButton");
            yield return player.UntilClosed<LevelUpScreenView>();
            // The next one would hide the gifts of this level.
            yield return player.Wait(0.5f);
            Assert.NotEmpty(Player.GoodsInFlight);
            Assert.False(player.IsOpen<LevelUpScreenView>());
            yield return player.UntilOpen<LevelUpScreenView>();
            // The second screen may open only once all gifts of the first level have landed.
            Assert.Empty(Player.GoodsInFlight);
            yield return player.Wait(1);
            Assert.Equal("4", player.Screen<LevelUpScreenView>().LevelText.Text);
            player.Robot.Hit(KeyCode.Escape);
            // Long enough for a further screen to turn up, which would mean that a level is shown
            // twice.
            yield return player.Wait(4);
            Assert.False(player.IsOpen<LevelUpScreenView>());

            yield return player.Click(player.Screen<HudProfileView>().LevelText.SceneObject);
            yield return player.UntilOpen<LevelRewardPreviewScreenView>();
            yield return player.Wait(0.5f);
            yield return player.Picture("level-preview");
            Assert.Equal("100", Player.TextsOf(player.Screen<LevelRewardPreviewScreenView>().LevelRewardView)[0]);
            player.Robot.Hit(KeyCode.Escape);
            yield return player.Wait(1);

            var button = player.Screen<RewardHudButton>();
            // The badge must still be running here, before the button is clicked for the first
            // time.
            Assert.True(button.NewBadge.IsRunning);
            yield return player.Click(button.Button.Get<Button>()!);
            yield return player.UntilOpen<RewardOverviewScreenView>();
            yield return player.Wait(0.5f);
            yield return player.Picture("rewards-waiting");
            yield return player.Click(
                player.Screen<RewardOverviewScreenView>().SceneObject.GetInChildren<RewardOverviewItemView>()!.AcceptButton);
            // Both numbers are read after accepting but before the placing is confirmed. One more
            // scarecrow with the same coins then shows that placing a reward costs nothing.
            var standing = player.EntitiesOf(Deco_ScareCrowA1).Count;
            var coins = player.AmountOf(SoftCurrency);
            yield return player.UntilClosed<RewardOverviewScreenView>();
            yield return player.UntilOpen<ConfirmPanelView>();
            yield return player.Wait(1);
            yield return player.ConfirmPreview();
            yield return player.Wait(1);
            Assert.Equal((standing + 1, coins), (player.EntitiesOf(Deco_ScareCrowA1).Count, player.AmountOf(SoftCurrency)));
            // The only waiting reward has been placed, so the button disappears again.
            Assert.False(button.Button.IsActive);
        }
    }

    [Fact]
    public void The_rewards_window_is_as_wide_as_all_that_wait()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            // Four gifts are the most this test puts into the window, and its width with them is
            // the measure for the second half.
            foreach (var gift in new[] { Deco_ScareCrowA1, Deco_FlowerbedA3, Design.NewKeys.Deco_LampPost, Design.NewKeys.Deco_Bench })
                player.Give(gift, 1);
            yield return player.Click(player.Screen<RewardHudButton>().Button.Get<Button>()!);
            yield return player.UntilOpen<RewardOverviewScreenView>();
            yield return player.Wait(0.5f);
            yield return player.Picture("rewards-four");
            // A range of zero means that there is nothing to scroll, so all cards must fit into
            // the window side by side.
            Assert.Equal(Vector2.Zero, player.Screen<RewardOverviewScreenView>().ScrollView.Range);
            Assert.All(
                player.Screen<RewardOverviewScreenView>().SceneObject.GetAllInChildren<RewardOverviewItemView>(),
                static card => Assert.True(Player.IsInWindow((Rectangle)card.Transform)));

            // With fewer rewards, the window is smaller again.
            var width = ((Rectangle)player.Screen<RewardOverviewScreenView>().Card.Transform).Size.X;
            yield return player.Escape();
            yield return player.UntilMainHud();
            // One gift is taken straight from the stock, which leaves three for the next opening.
            player.Arrange(static game => game.ItemLogic.Deduct(Deco_ScareCrowA1, 1, useHardCurrency: false));
            yield return player.Click(player.Screen<RewardHudButton>().Button.Get<Button>()!);
            yield return player.UntilOpen<RewardOverviewScreenView>();
            yield return player.Wait(0.5f);
            yield return player.Picture("rewards-three");
            // The upper bound asks for a card at least one unit narrower than before, the lower
            // one rules out a card without any width.
            Assert.InRange(((Rectangle)player.Screen<RewardOverviewScreenView>().Card.Transform).Size.X, 1, width - 1);
        }
    }

    [Fact]
    public void A_chest_opens_on_one_click_and_is_claimed_on_the_next()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var drops = player.Listen<ResourcesDroppedEvent>();
            ZoneIntData[] loot = [new(SoftCurrency, 120), new(HardCurrency, 3), new(Wheat, 6), new(Plank, 2), new(Energy, 15)];
            // The loot is published without an entity it comes from, and the flag asks for the
            // reward screen instead of icons that fly at once.
            player.Publish(new ZoneLootCollectedEvent(EntityId.Invalid, loot, preferRewardScreen: true, Treasure_ChestA1));
            yield return player.UntilOpen<RewardScreenView>();
            yield return player.Wait(0.6f);
            yield return player.Picture("chest");
            var screen = player.Screen<RewardScreenView>();
            // The chest is still closed, so no cards may exist before the first click.
            Assert.Empty(screen.SceneObject.GetAllInChildren<RewardScreenItemView>());

            yield return player.Click<RewardScreenView>("Background");
            yield return player.Wait(0.8f);
            var cards = screen.SceneObject.GetAllInChildren<RewardScreenItemView>();
            Assert.Equal(["120", "3", "6", "2", "15"], cards.Select(static card => card.Amount.Text));
            // Opening the chest only shows the loot. The goods are sent off by the claim, so
            // nothing may have dropped yet.
            Assert.Empty(drops);
            var tooltips = player.Listen<ShowTooltipEvent>();
            // The third card holds the wheat, which the tooltip has to name.
            player.Hover(cards[2].SceneObject);
            yield return player.UntilOpen<GenericHeaderTooltipView>();
            yield return player.Wait(1);
            yield return player.Picture("reward-cards");
            Assert.Single(tooltips);
            Assert.Equal("Wheat", Player.TextsOf(player.Screen<GenericHeaderTooltipView>())[0]);

            yield return player.Click<RewardScreenView>("ClaimButton");
            yield return player.UntilClosed<RewardScreenView>();
            // The claim sends one drop for each entry, with the same amounts and in the order of
            // the loot.
            Assert.Equal(loot, drops.Select(static drop => new ZoneIntData(drop.ResourceType, drop.ItemAmount)));
            Assert.False(player.IsOpen<TooltipView>());

            // The bar must show the 4 in stock and not 4 + 3, because the goods in the event count
            // as already given. The event alone doesn't add them.
            player.Give(LP_PlumTree_Fragments, 4);
            player.Publish(new ZoneLootCollectedEvent(EntityId.Invalid, [new(LP_PlumTree_Fragments, 3)], preferRewardScreen: true, None));
            yield return player.UntilOpen<RewardScreenView>();
            yield return player.Wait(2);
            Assert.Equal("4/6", player.Part<FragmentRewardItemView>().ProgressBar.TextElement!.Text);
            // With nothing but fragments to show, the usual card stays hidden and the fragment
            // view takes its place.
            Assert.False(player.Screen<RewardScreenView>().Card.ActiveSelf);
            yield return player.Picture("reward-fragments");
        }
    }

    [Fact]
    public void Every_way_of_closing_claims_exactly_once()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var view = UiViewTypes.Get("RewardScreenView");
            // A click beside the cards, the Escape key and two commands from the game itself. Each
            // is used on a reward screen of its own, in this order.
            Action[] ways =
            [
                () => player.Robot.Click(40, 360),
                () => player.Robot.Hit(KeyCode.Escape),
                () => player.Publish(new UiHudStateEvents.CloseCurrentScreenCommand()),
                () => player.Publish(new UiHudStateEvents.ReturnToMainHudScreenCommand()),
            ];
            var claims = new List<int>();
            for (var i = 0; i < ways.Length; i++)
            {
                // A for loop has one variable for all its rounds, so the callbacks need a copy.
                // Without it, each would add the final value 4 instead of its own number.
                var turn = i;
                // All four screens are ordered before the first is closed, so each close must also
                // bring up the next. The fourteen entries are more than the screen turns into
                // cards, which is twelve.
                player.Publish(new OpenRewardScreenCommand(
                    [.. Enumerable.Repeat(new ZoneIntData(Wheat, 1), 14)], CompleteCallback: () => claims.Add(turn)));
            }

            foreach (var (turn, close) in ways.Index())
            {
                yield return player.Wait(1);
                Assert.Equal(12, player.Screen<RewardScreenView>().SceneObject.GetAllInChildren<RewardScreenItemView>().Count);
                // Only the screens closed so far may have been claimed: in the round with turn 2
                // the list must be 0, 1. A claim that is missing or doubled shows up in the next
                // round.
                Assert.Equal(Enumerable.Range(0, turn), claims);
                close();
            }

            yield return player.Wait(1);
            // With no reward left in the queue, opening the view by hand must neither leave an
            // empty screen standing nor claim anything again.
            player.Services.UiServiceWrapper.OpenUi(view);
            yield return player.Wait(1);
            Assert.False(player.IsOpen<RewardScreenView>());
            Assert.Equal([0, 1, 2, 3], claims);
        }
    }

    [Fact]
    public void A_rifts_chest_turns_its_cards_one_by_one()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var drops = player.Listen<ResourcesDroppedEvent>();
            var claims = 0;
            yield return player.ClickHud(nameof(HudProfileView));
            yield return player.UntilOpen<LevelRewardPreviewScreenView>();
            // The rewards are published first, while the level preview is open. The rift view
            // opened next is the one that shows these three and runs their callback.
            player.Publish(
                new OpenRewardScreenCommand([new(Stones, 8), new(Clay, 4), new(HardCurrency, 2)], CompleteCallback: () => claims++));
            player.Services.UiServiceWrapper.OpenUi(UiViewTypes.Get("EndRiftRewardScreenView"));
            yield return player.Wait(1);
            yield return player.Picture("rift-chest");
            var screen = player.Screen<EndRiftRewardScreenView>();
            yield return player.Click<EndRiftRewardScreenView>("Background");
            yield return player.Wait(0.55f);
            // The cards turn one after another, so 0.55 seconds after the click two of the three
            // are visible. This check depends on the pace of the animation.
            Assert.Equal(2, Shown());

            // An impatient double click while the cards are turning must not claim them: all three
            // are shown afterwards and the callback has not run.
            yield return player.Click(screen.Background, Pace.DoubleClick);
            yield return player.Wait(0.6f);
            yield return player.Picture("rift-cards");
            Assert.Equal((3, 0), (Shown(), claims));
            yield return player.Click<EndRiftRewardScreenView>("ClaimButton");
            // Checked right after the click: the claim sends one drop for each of the three goods
            // and runs the callback once.
            Assert.Equal((3, 1), (drops.Count, claims));

            // Counts cards by how visible they are and not by whether they exist, so a card that
            // has only begun to fade in counts once its alpha is above 0.2.
            int Shown() =>
                screen.SceneObject.GetAllInChildren<RewardScreenItemView>().Count(static card => card.Get<CanvasGroup>()!.Alpha > 0.2f);
        }
    }
}
