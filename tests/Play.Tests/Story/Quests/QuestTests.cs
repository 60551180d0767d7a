/*
 * Plays scripted sessions around quests: how they are completed, paid for and rewarded, what the
 * ledger lists and when, and how locked places lead to the quest that opens them. Tests pass
 * Player.Play an iterator and a PlaySetup with the starting point. Scripts mix real clicks with
 * Player.Arrange, which changes the game's state directly where playing up to it isn't the point.
 * What the screen shows follows later, so scripts wait for a view or a condition before they
 * assert. Names such as "Home/Cow" become ids through DesignIds.Of, and goals are picked by number
 * through GoalOf.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class QuestTests
{
    [Fact]
    public void A_quest_is_completed_and_the_next_one_comes_with_a_chat_and_leads_to_its_bush() =>
        Player.Play(FromSowingToBushes, new PlaySetup { AfterQuest = "Harvest" });

    [Fact]
    public void A_goal_is_paid_one_is_skipped_and_the_reward_flies() => Player.Play(PayAndSkip, new PlaySetup { AfterQuest = "Bread" });

    [Fact]
    public void A_locked_landmark_names_its_quest_and_leads_to_it() => Player.Play(LockedWindmill, new PlaySetup { AfterQuest = "Order" });

    [Fact]
    public void A_locked_site_on_a_journey_leads_to_the_card_of_the_quest_that_it_names() =>
        Player.Play(LockedPergola, new PlaySetup { AfterQuest = "HazelGap/Footbridge" });

    [Fact]
    public void A_rock_counts_where_stones_are_asked_for() => Player.Play(ClearRock, new PlaySetup { AfterQuest = "Home/MendWaterwheel" });

    [Fact]
    public void The_ledger_lists_what_follows_a_quest_only_after_the_words_about_it() =>
        Player.Play(HandInTwo, new PlaySetup { AfterQuest = "Home/Corn", PlayedToLevel = 6 });

    [Fact]
    public void The_ledger_lists_what_begins_with_a_new_level_only_after_the_words_about_it() =>
        Player.Play(HandInForLevel, new PlaySetup { OldSave = "chapter2-start" });

    [Fact]
    public void After_the_story_an_empty_ledger_repeats_what_Wilma_has_said()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "Order", Level = Economy.LastLevel });

        static IEnumerator Script(Player player)
        {
            // Works in rounds: completes the open quests, then asks which are active now, until a
            // round leaves none. Hidden quests are included, or the loop could stop while one of
            // them is still active. It relies on completed quests leaving the active list, as it
            // would not end otherwise.
            player.Arrange(static game =>
            {
                // Each one that counts as completed can start others.
                for (List<EntityId> open = [DesignIds.Of("Home/Feast")]; open.Count > 0;)
                {
                    open.ForEach(game.Quests.CheatAddToCompletedQuests);
                    open = [.. game.Quests.GetAllActiveQuests(sort: false, excludeHidden: false)];
                }
            });
            yield return player.Settle();
            yield return player.Click<QuestHUDButton>("Root");
            yield return player.UntilOpen<QuestOverviewView>();
            yield return player.Wait(0.5f);
            yield return player.Picture("quests-after-story");
            var texts = Player.TextsOf(player.Screen<QuestOverviewView>());
            // With nothing left to list, the ledger must show this line of the story in place of
            // the usual hint.
            Assert.Contains(Loca.GetText("Feast.morning2"), texts);
            Assert.DoesNotContain(Loca.GetText("ui.quests.hint"), texts);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_ledger_names_the_next_level_only_when_the_story_waits_for_it(bool isAwaited)
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "BellwetherTop/Tent" });

        IEnumerator Script(Player player)
        {
            // Only this step differs between the two cases, so the line about the next level must
            // come from it.
            if (isAwaited)
                player.Arrange(HandInAllBeforeFeast);
            yield return player.Travel(EntityIdConstants.HomeStage);
            yield return player.Settle();
            yield return player.Click<QuestHUDButton>("Root");
            yield return player.UntilOpen<QuestOverviewView>();
            yield return player.Wait(1);
            yield return player.Picture($"quests-next-level-{isAwaited}");
            // SingleOrDefault gives null when no text begins this way, which is what the case
            // without waiting expects, and throws if there are two. When the story waits, the
            // whole sentence must match, with its level.
            Assert.Equal(isAwaited ? "The ledger goes on at level 20." : null, Player.TextsOf(player.Screen<QuestOverviewView>())
                .SingleOrDefault(static text => text.StartsWith("The ledger goes on")));
        }

        // Completes the unfinished quests on which Home/Table depends, and doesn't name that quest
        // itself for completion. FindAll has built its list before the first one is completed, so
        // the changes made on the way don't alter the choice.
        static void HandInAllBeforeFeast(IZoneLocator game)
        {
            List<EntityId> before = [];
            game.Quests.GetQuestDependenciesOfQuest(DesignIds.Of("Home/Table"), before);
            before.FindAll(quest => !game.Quests.IsQuestCompleted(quest)).ForEach(game.Quests.CheatAddToCompletedQuests);
        }
    }

    [Theory]
    [InlineData(Locale.en_DK)]
    [InlineData(Locale.de_DE)]
    public void In_an_upright_window_the_buttons_of_events_leave_room_for_the_news_of_a_completed_quest(Locale language)
    {
        // The language is stored under the name of the enum value, for example "de_DE", before the
        // script runs. The width of the banner's text depends on it, hence the two cases.
        Player.Play(Script, new PlaySetup
        {
            OldSave = "level20", Events = Player.DatedEvents, WaitsForGame = false,
            Configure = _ => Preferences.SetString(LocalizationServiceWrapper.LocaleKey, $"{language}"),
        });

        IEnumerator Script(Player player)
        {
            // The start screen of an event comes up first and has to be closed before the main HUD
            // can be reached.
            yield return player.UntilOpen("MultiStageEventStartScreenView");
            yield return player.Wait(1);
            yield return player.Escape();
            yield return player.UntilMainHud();
            // Higher than wide, which leaves the least room between the banner and the buttons.
            player.Robot.Resize(720, 1280);
            // Meets the goals of a visible quest without handing it in, because the banner
            // announces a quest that is ready.
            player.Arrange(static game => game.Quests.CheatCompleteQuestConditions(
                game.Quests.GetAllActiveQuests(sort: false, excludeHidden: true).First(), forceComplete: false));
            var banner = player.Screen<QuestHUDButton>().CompletedBanner;
            yield return player.Until(() => banner.IsActive);
            yield return player.Wait(0.5f);
            yield return player.Picture($"quest-ready-{language}");
            // Tests one point, at the largest x and half the height: for a banner from (100, 40)
            // to (500, 80) that is (500, 60). The end of the text is what a button beside it would
            // cover first.
            var area = Player.AreaOf((Rectangle)banner.Transform);
            Assert.False(player.Services.HudDock.CoversPixel(new Vector2(area.Max.X, area.Center.Y)), "A button hides the end of the text.");
        }
    }

    private static IEnumerator HandInTwo(Player player)
    {
        yield return player.Settle();
        EntityId[] ready = [DesignIds.Of("Home/Cow"), DesignIds.Of("Home/Fence")];
        // Both quests are ready before the first is handed in, so the second is still waiting in
        // the ledger when the list is read.
        player.Arrange(game => Array.ForEach(ready, quest => game.Quests.CheatCompleteQuestConditions(quest, forceComplete: false)));
        yield return player.CompleteQuest("Home/Cow");
        yield return player.Wait(0.5f);
        yield return player.Picture("quests-before-words");
        // Reads the ids while the ledger is still open after the first quest, before the words
        // about it have been heard.
        var listed = player.Screen<QuestOverviewView>().Cards.Select(static card => card.QuestId).ToList();
        // Finding the other quest proves that the ledger has been filled, so the missing
        // Home/Dairy is held back and not just late along with the rest.
        Assert.Contains(ready[1], listed);
        Assert.DoesNotContain(DesignIds.Of("Home/Dairy"), listed);

        yield return player.CompleteQuest("Home/Fence");
        yield return player.UntilOpen<DialogScreenView>();
        yield return player.Settle();
        yield return player.OpenQuests("Home/Dairy");
        // The quest was held back earlier, yet it must still be marked as new when it appears at
        // last.
        Assert.True(player.CardOf("Home/Dairy").NewBadge.IsActive);
    }

    private static IEnumerator HandInForLevel(Player player)
    {
        yield return player.Settle();
        player.Arrange(static game => game.Quests.CheatAddToCompletedQuests(DesignIds.Of("Home/SetOut")));
        yield return player.Settle();
        EntityId other = DesignIds.Of("Home/Kindling"), next = DesignIds.Of("Home/Cow");
        player.Arrange(game =>
        {
            // Home/Kindling is made ready as well, but handed in only at the end. Until then it
            // keeps the ledger from being empty.
            game.Quests.CheatCompleteQuestConditions(other, forceComplete: false);
            game.Quests.CheatCompleteQuestConditions(DesignIds.Of("Home/Corn"), forceComplete: false);
            // Stops one point short of the next level: with 100 needed and 40 held it adds 59,
            // which makes 99. The experience gained afterwards then brings the new level.
            game.LevelXpLogic.IncreaseXp(game.LevelXpLogic.XpToNextLevel - game.LevelXpLogic.Xp - 1);
        });
        // Nobody says anything when this quest ends, and the words about the next one wait for the new level.
        yield return player.CompleteQuest("Home/Corn");
        yield return player.Wait(0.5f);
        // The quest has already begun in the game's state, so its absence from the cards below is
        // the ledger's doing and not a quest that hasn't started.
        Assert.True(player.Quests.IsQuestStarted(next));
        var listed = player.Screen<QuestOverviewView>().Cards.Select(static card => card.QuestId).ToList();
        Assert.Contains(other, listed);
        Assert.DoesNotContain(next, listed);

        yield return player.CompleteQuest("Home/Kindling");
        yield return player.Settle();
        yield return player.OpenQuests("Home/Cow");
        Assert.True(player.CardOf("Home/Cow").NewBadge.IsActive);
    }

    private static IEnumerator FromSowingToBushes(Player player)
    {
        var button = player.Screen<QuestHUDButton>();
        // The banner must be off at first, or the wait for it below would pass without the action
        // having caused anything.
        Assert.False(button.CompletedBanner.ActiveSelf);
        // Reports three wheat productions as started, in place of sowing three fields by hand.
        player.Arrange(
            game => game.QuestSystems.ActionPerformed(QuestActionProductionStarted, Wheat, player.CurrentStage, EntityId.Invalid, 3));
        yield return player.Until(() => button.CompletedBanner.IsActive);
        yield return player.Picture("quest-ready");
        // Clicks where the banner is on the screen, so the banner itself has to react and not only
        // the button's root.
        yield return player.Click(Player.PlaceOf(button.CompletedBanner));
        yield return player.UntilOpen<QuestOverviewView>();
        yield return player.CompleteQuest("Home/Sow");

        yield return player.ReadDialog();
        yield return player.Until(() => button.NewBadge.IsActive);
        yield return player.Picture("quest-new");
        yield return player.OpenQuest("Home/Bushes");
        yield return player.Wait(0.5f);
        yield return player.Picture("quest-details");
        yield return player.Click<QuestDetailsView>("BackButton");
        yield return player.UntilOpen<QuestOverviewView>();
        // Goes back and opens the details a second time through the card, so that both the way
        // back and the card's button are covered.
        yield return player.Click(player.CardOf("Home/Bushes").ItemButton);
        yield return player.UntilOpen<QuestDetailsView>();
        yield return player.Click(player.Screen<QuestDetailsView>().RowOf(player.GoalOf("Home/Bushes", 1)).GuidanceButton);

        yield return player.UntilOpen<GameWorldGuidancePointerView>();
        yield return player.Wait(1);
        // Both must be gone: the ledger would cover the way, and having looked at the quest must
        // clear its mark as new.
        Assert.False(player.IsOpen<QuestOverviewView>() || button.NewBadge.ActiveSelf);
        var farmer = player.Services.GameWorldReferenceService.PlayerCharacter!.Transform.Position;
        // Works out the expected bush from the positions alone, measured from the farmer, so that
        // the choice made by the guidance has something to be compared with.
        var nearest = player.EntitiesOf(CommonBushMedium001)
            .MinBy(bush => Vector3.Distance(player.ObjectOf(bush).Transform.Position, farmer));
        // Comparing the whole set of keys also rules out a marker on a second bush.
        Assert.Equal([nearest], player.Markers.Keys);
        // The camera must have brought the bush near the middle: at most a sixth of the window's
        // height away, which is 120 pixels for a height of 720.
        Assert.InRange(
            Vector2.Distance(player.PlaceOf(player.ObjectOf(nearest).Transform.Position), Window.Size / 2), 0, Window.Size.Y / 6);
        yield return player.Picture("guidance-bush");
        // The marker must not fade with time while the goal is still open.
        yield return player.Wait(10);
        Assert.NotEmpty(player.Markers);
        yield return player.Clear(nearest);
        yield return player.Until(() => !player.Markers.ContainsKey(nearest));
        // The guidance must have moved on by itself to exactly one other bush. Clearing that one
        // as well meets the goal.
        var next = Assert.Single(player.Markers.Keys);
        yield return player.Clear(next);
        yield return player.Until(() => player.Quests.IsConditionMet(player.GoalOf("Home/Bushes", 1)));
        // The short limit makes sure that the marker goes because the goal is met, soon after it,
        // and doesn't linger.
        yield return player.Until(() => player.Markers.Count == 0, seconds: 1);
    }

    private static IEnumerator PayAndSkip(Player player)
    {
        const string Quest = "Home/Kindling";
        // Adds the logs before the amounts are read, so both amounts are the state just before
        // paying. Delivering must then take exactly two.
        player.Arrange(game => game.ItemLogic.Add(WoodLogs, 2, ItemCollectContext.QuestReward));
        var logs = Amount(WoodLogs);
        var diamonds = Amount(HardCurrency);
        yield return player.OpenQuests(Quest);
        yield return player.Wait(2);
        yield return player.Picture("quest-cards");
        yield return player.Click(player.CardOf(Quest).ItemButton);
        yield return player.UntilOpen<QuestDetailsView>();
        var details = player.Screen<QuestDetailsView>();
        var twigRow = Row(1);
        var logRow = Row(2);
        var grassRow = Row(3);
        // The arrow is active although the button for guidance is not: this goal can be paid at
        // once, so there is nowhere to lead to.
        Assert.True(logRow.GuidanceArrow.IsActive && !logRow.GuidanceButton.SceneObject.ActiveSelf);
        yield return player.Wait(0.5f);
        yield return player.Picture("quest-goals");

        yield return player.Click(logRow.PayButton);
        yield return player.Until(() => logRow.AmountText.Text == "Delivered");
        Assert.Equal(logs - 2, Amount(WoodLogs));
        // The first goal is already done, so its row is dimmed and offers no payment. The third is
        // still open, so the reward can't be claimed yet.
        Assert.Equal(0.5f, twigRow.DisabledGroup.Alpha);
        Assert.False(twigRow.PayButton.SceneObject.ActiveSelf || details.ClaimRewardButton.SceneObject.ActiveSelf);

        // Read before the purchase, because the row changes once the goal has been skipped.
        var price = grassRow.PremiumButton.PremiumPrice;
        yield return player.SpendDiamonds(grassRow.PremiumButton);
        yield return player.Until(() => details.ClaimRewardButton.SceneObject.ActiveSelf);
        // A price of zero would satisfy the comparison of diamonds on its own, so it is ruled out
        // first.
        Assert.True(price > 0 && Amount(HardCurrency) == diamonds - price);
        yield return player.Wait(0.5f);
        yield return player.Picture("quest-met");

        List<Key> landed = [];
        // Subscribes before the click, so that no arrival is missed. The player is passed along as
        // the subscriber.
        player.Services.MessageHub.Subscribe<ResourceDropArrivedEvent>(drop => landed.Add(drop.Resource), player);
        yield return player.Click(details.ClaimRewardButton);
        // The quest counts as completed right after the click, while the reward may still be
        // flying. Only the wait below depends on its landing.
        Assert.True(player.Quests.IsQuestCompleted(DesignIds.Of(Quest)));
        yield return player.Until(() => landed.Contains(SoftCurrency));
        yield return player.Picture("quest-reward");

        // Asks anew at each call, so calls before and after a step can be compared.
        int Amount(Key type) => player.Zone.ItemLogic.GetAmount(type, Time.UtcNow);
        ConditionItemView Row(int goal) => details.RowOf(player.GoalOf(Quest, goal));
    }

    private static IEnumerator ClearRock(Player player)
    {
        yield return player.Travel(EntityIdConstants.StageC1S2);
        yield return player.Settle();
        var rock = player.EntitiesOf(StoneMedium002)[0];
        yield return player.Clear(rock);
        // Clearing takes time, and the goal's count is read only once the rock has left the zone.
        yield return player.Until(() => !player.Entities.Contains(rock));
        // Exactly one: the rock must count toward the goal, and must not count twice.
        Assert.Equal(1, player.Quests.GetCurrentConditionAmount(player.GoalOf("Chalkstep/Scree", 1), Time.UtcNow));
    }

    private static IEnumerator LockedPergola(Player player)
    {
        yield return player.Settle();
        // The site has to be uncovered before it can be clicked.
        yield return player.Uncover(DesignIds.Of("HazelGap/Site"));
        yield return player.Click(DesignIds.Of("HazelGap/Site"));
        yield return player.UntilOpen<BlockedByQuestPopupView>();
        Assert.Contains("The Doorkeeper", player.Screen<BlockedByQuestPopupView>().Description.GetTranslatedText());
        yield return player.Click<BlockedByQuestPopupView>("GuidanceButton");
        yield return player.UntilOpen<QuestOverviewView>();
        yield return player.Wait(1);
        yield return player.Picture("quest-of-lock");
        var cards = player.Screen<QuestOverviewView>().Cards;
        // Whether an arrow shows is decided by its first child, so that is what is tested. Single
        // fails if no card or more than one is pointed at.
        var pointedAt = Assert.Single(cards, static card => card.GuidanceArrow.SceneObject.Children[0].IsActive);
        Assert.Equal(DesignIds.Of("HazelGap/Fox"), pointedAt.QuestId);
    }

    private static IEnumerator LockedWindmill(Player player)
    {
        var windmill = DesignIds.Of("Home/Windmill");
        var workbench = DesignIds.Of("Home/Workbench");
        yield return player.Click(windmill);
        yield return player.UntilOpen<BlockedByQuestPopupView>();
        Assert.Contains("Odds and Ends", player.Screen<BlockedByQuestPopupView>().Description.GetTranslatedText());
        yield return player.Picture("quest-blocked");
        yield return player.Click<BlockedByQuestPopupView>("GuidanceButton");
        yield return player.UntilOpen<QuestOverviewView>();
        // The popup must have handed its quest on to the ledger: opening the ledger alone wouldn't
        // select this one.
        Assert.Equal(workbench, player.Screen<QuestOverviewView>().SelectedQuest);

        yield return player.Click(player.CardOf("Home/Workbench").ItemButton);
        yield return player.UntilOpen<QuestDetailsView>();
        yield return player.Click(player.Screen<QuestDetailsView>().RowOf(player.GoalOf("Home/Workbench", 1)).GuidanceButton);
        yield return player.UntilOpen<HudMergeTwoButtonView>();
        // The goal is met in the merge game, so its row leads to the HUD button that opens it, and
        // that button must carry the arrow.
        Assert.True(player.Screen<HudMergeTwoButtonView>().GuidanceArrow.SceneObject.Children.Single().IsActive);

        // Reports one merged item and one completed order directly, without playing the merge
        // game. That makes the quest ready but doesn't hand it in.
        player.Arrange(game =>
        {
            game.QuestSystems.ActionPerformed(QuestActionMergeItem, None, EntityId.Invalid, EntityId.Invalid, 1);
            game.QuestSystems.ActionPerformed(QuestActionCompleteMergeOrder, None, EntityId.Invalid, EntityId.Invalid, 1);
        });
        // The same click now opens another popup, since the quest is ready. It carries the quest's
        // card, from which the reward can be claimed on the spot.
        yield return player.Click(windmill);
        yield return player.UntilOpen<BlockedByQuestPopUpAdvancedView>();
        yield return player.Picture("quest-blocked-ready");
        yield return player.Click(player.Screen<BlockedByQuestPopUpAdvancedView>().Card!.ClaimReward);
        // Claiming the reward is what opens the windmill, with no further visit to the ledger.
        Assert.True(player.Zone.UnlockLogic.IsEntityUnlocked(windmill));
    }
}
