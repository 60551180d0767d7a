/*
 * Plays scripted sessions in the running game to check how long a guidance arrow stays and where
 * it points next. Each test hands a coroutine to Player.Play together with a PlaySetup that fixes
 * how far the story has come. The coroutines mostly ask DeepLinkGuidanceService once for a good or
 * a quest goal, then act on whatever entity player.Markers names. The arrow on the dynamite button
 * isn't among those markers, so ArrowOf reads it from the HUD view. Markers change some frames
 * after an action, which is why the steps are separated by waits.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Play.Tests;

/// <summary>An arrow belongs to what the player has asked for. It leads on until that is done, and then it goes.</summary>
public sealed class ErrandTests
{
    [Fact]
    public void The_arrow_goes_when_its_good_is_there_however_it_came() =>
        Player.Play(GetEggs, new PlaySetup { AfterQuest = "Bushes", Level = 4 });

    [Fact]
    public void The_arrow_leads_from_stone_to_stone_until_all_are_cleared() =>
        Player.Play(ClearStones, new PlaySetup { AfterQuest = "Home/MendWaterwheel" });

    [Fact]
    public void The_arrow_leads_from_the_build_menu_to_the_new_workshop() =>
        Player.Play(BakeBread, new PlaySetup { AfterQuest = "RepairSawmill", Level = 4 });

    [Fact]
    public void The_arrow_leads_from_ripe_wheat_to_a_free_field_for_the_peas() =>
        Player.Play(SowPeas, new PlaySetup { AfterQuest = "RepairSawmill", Level = 5 });

    [Fact]
    public void The_arrow_leads_through_the_fog_to_what_is_behind_it() =>
        Player.Play(FindNursery, new PlaySetup { AfterQuest = "HazelGap/Fox" });

    [Fact]
    public void The_arrow_leads_to_the_dynamite_first_and_the_dynamite_to_the_rock() =>
        Player.Play(SetOffDynamite, new PlaySetup { AfterQuest = "Chalkstep/Scree" });

    [Fact]
    public void The_star_for_blasting_leads_to_the_dynamite() =>
        Player.Play(EarnStar, new PlaySetup { AfterQuest = "Chalkstep/Blast" });

    [Fact]
    public void The_arrow_leads_from_lantern_to_lantern_until_all_shine() =>
        Player.Play(LightLanterns, new PlaySetup { AfterQuest = "Home/MendOven" });

    private static IEnumerator LightLanterns(Player player)
    {
        yield return player.Travel(EntityIdConstants.StageC1S3);
        yield return player.Settle();
        player.Give(Energy, 100);
        const string firstLight = "ReedlightFen/FirstLight";
        var quest = DesignIds.Of(firstLight);
        var goal = player.GoalOf(firstLight, 1);
        var lit = new HashSet<EntityId>();
        Assert.True(player.Services.DeepLinkGuidanceService.GuideMeToQuestCondition(goal, quest, null));
        // Either the met goal or the completed quest ends the walk, so the loop also stops when
        // the quest is handed in right after its last lantern.
        while (!player.Quests.IsConditionMet(goal) && !player.Quests.IsQuestCompleted(quest))
        {
            yield return player.Until(() => player.Markers.Count > 0, seconds: 5);
            // Single fails if two lanterns are marked at once. The set ignores repeats, so a
            // lantern that is marked twice can't raise the count that is checked at the end.
            lit.Add(player.Markers.Keys.Single());
            yield return player.Click(player.Markers.Keys.Single());
            // This gives the marker time to move on. Without it, the next round could read and
            // click the lantern that was just lit.
            yield return player.Wait(0.7f);
        }

        Assert.Equal(3, lit.Count);
        yield return player.Settle();
    }

    private static IEnumerator GetEggs(Player player)
    {
        yield return player.UntilMainHud();
        yield return Ask();
        // The marked hen is remembered so that the check after the visit to the order board can
        // tell this very arrow from a new one on another hen.
        var hen = player.Markers.Keys.Single();
        yield return player.Click(player.EntitiesOf(Orderboard)[0]);
        yield return player.Wait(1);
        yield return player.Escape();
        yield return player.UntilMainHud();
        yield return player.Wait(0.5f);
        Assert.Equal([hen], player.Markers.Keys);

        // The view has to be on the hen first, because the next click goes to a place in the
        // window, which is that of the feedback bubble and not of the hen herself.
        yield return player.LookAt(player.ObjectOf(hen).Transform.Position);
        yield return player.Click(Player.PlaceOf(player.BubbleOf(hen, GameWorldOverlayType.AnimalFeedback)!.SceneObject));
        yield return UntilGone();
        // The second request ends without a click on a hen: the egg is simply given, and the arrow
        // has to go all the same.
        yield return Ask();
        player.Give(Eggs, 1);
        yield return UntilGone();

        // For more eggs than one hen lays, the arrow leads on to the next hen.
        yield return Ask(amount: player.AmountOf(Eggs) + 2);
        // The amount asked for is a total. With 2 eggs in stock the request is for 4, this gift
        // makes 3, and so the arrow must stay until a click on the marked hen brings the rest.
        player.Give(Eggs, 1);
        yield return player.Wait(0.5f);
        Assert.NotEmpty(player.Markers);
        yield return player.Click(player.Markers.Keys.Single());
        yield return UntilGone();

        // Requests guidance to eggs and returns once a marker stands. The requests that leave the
        // amount at 0 are done as soon as one egg arrives.
        IEnumerator Ask(int amount = 0)
        {
            Assert.True(player.Services.DeepLinkGuidanceService.GuideMeTo(Eggs, null, amount));
            yield return player.Until(() => player.Markers.Count > 0);
            yield return player.Wait(1);
        }

        IEnumerator UntilGone() => player.Until(() => player.Markers.Count == 0, seconds: 5);
    }

    private static IEnumerator ClearStones(Player player)
    {
        yield return player.Travel(EntityIdConstants.StageC1S2);
        yield return player.Settle();
        yield return Follow(player, "Chalkstep/Scree");

        // The rock for the next quest's dynamite is still in the fog.
        yield return player.Settle();
        var button = player.Screen<DynamiteHudView>();
        // The number of stones isn't fixed here. The loop clears marked stones until the arrow on
        // the dynamite button takes over.
        while (!ArrowOf(button).ActiveSelf)
        {
            var stone = player.Markers.Keys.First();
            yield return player.Clear(stone);
            // A cleared stone must be gone before the markers are read again, or the next round
            // could pick the same one.
            yield return player.Until(() => !player.Entities.Contains(stone));
            // For a moment there may be neither a marker nor an arrow on the button. Waiting for
            // one of them keeps First from failing on an empty set.
            yield return player.Until(() => ArrowOf(button).ActiveSelf || player.Markers.Count > 0);
        }

        // The rock has to be left standing, which shows that the arrow changed to the button and
        // didn't send the player to clear the rock like a stone.
        Assert.Contains(DesignIds.Of("Chalkstep/FirstRock"), player.Entities);
    }

    private static IEnumerator BakeBread(Player player)
    {
        // The coins pay for the bakery that is built below.
        player.Give(SoftCurrency, 1000);
        yield return player.Settle();
        Assert.True(player.Services.DeepLinkGuidanceService.GuideMeTo(NewKeys.Bread, null));
        yield return player.UntilOpen<MarketScreenView>();
        yield return player.Build(Bakery);
        yield return player.Until(() => player.Markers.Count > 0);
        // Single also shows that there was no bakery before. The marker moves to the new one
        // without a second request.
        var workshop = player.EntitiesOf(Bakery).Single();
        Assert.Equal([workshop], player.Markers.Keys);
        yield return player.Click(workshop);
        yield return player.UntilOpen<ProductionScreenView>();
        Assert.Contains(Loca.GetText(UiLoca.LocaName(NewKeys.Bread)), Player.TextsOf(player.Screen<ProductionScreenView>()));

        // One loaf of two is ready. After a click on it, the arrow stays for the other one.
        player.Give(Wheat, 3);
        player.Give(Eggs, 1);
        yield return player.StartRecipe(NewKeys.Bread);
        yield return player.Escape();
        // Game time is moved on instead of waited for. It has to cover the whole recipe, since the
        // click below needs the bubble of a finished loaf.
        yield return player.Skip(TimeSpan.FromMinutes(2));
        Assert.True(player.Services.DeepLinkGuidanceService.GuideMeTo(NewKeys.Bread, null, amount: 2));
        yield return player.Wait(1);
        yield return player.Click(Player.PlaceOf(player.BubbleOf(workshop, GameWorldOverlayType.FinishedProductions)!.SceneObject));
        yield return player.Wait(1.5f);
        Assert.Equal(1, player.AmountOf(NewKeys.Bread));
        Assert.Equal([workshop], player.Markers.Keys);
    }

    private static IEnumerator SowPeas(Player player)
    {
        yield return player.Settle();
        // With all fields ripe there is no free one to sow, so the way to the peas has to begin
        // with a harvest.
        Assert.All(player.EntitiesOf(FarmPlot), field => Assert.Equal(FarmPlotState.Completed, StateOf(field)));
        Assert.True(player.Services.DeepLinkGuidanceService.GuideMeTo(Peas, null));
        yield return player.Until(() => player.Markers.Count > 0);
        // A sweep with None carries no seed and just harvests the marked field. The same request
        // must then lead on to an empty field.
        yield return player.Sweep(None, player.Markers.Keys.Single());
        yield return player.UntilMainHud();
        yield return player.Until(() => player.Markers.Count > 0);
        yield return player.Picture("guidance-to-free-field");
        var free = player.Markers.Keys.Single();
        Assert.Equal(FarmPlotState.Empty, StateOf(free));
        yield return player.Sweep(Peas, free);
        Assert.Equal(FarmPlotState.Producing, StateOf(free));

        // The state depends on the clock, so it is worked out anew for the present time at each
        // call.
        FarmPlotState StateOf(EntityId field) => 
            player.Services.ZoneInfoService.Stage.FarmPlot.GetInfo(field, player.Services.TimeService.GetDateTimeNow()).State;
    }

    private static IEnumerator FindNursery(Player player)
    {
        yield return player.Settle();
        yield return Follow(player, "HazelGap/Nursery");
    }

    /// <summary>Asks once for the way to the first goal, and then only clicks where the arrow points.</summary>
    private static IEnumerator Follow(Player player, string quest)
    {
        // Clearing obstacles costs energy, and the walk must not stop for lack of it.
        player.Give(Energy, 500);
        var id = DesignIds.Of(quest);
        var goal = player.GoalOf(quest, 1);
        var seen = new HashSet<EntityId>();
        Assert.True(player.Services.DeepLinkGuidanceService.GuideMeToQuestCondition(goal, id, null));
        while (!player.Quests.IsConditionMet(goal) && !player.Quests.IsQuestCompleted(id))
        {
            yield return player.Until(IsLedOn, what: "the arrow to lead on");
            // A screen or dialog that takes the place of the main HUD ends the walk, as there is
            // no arrow to follow then.
            if (!player.IsInMainHud)
                break;
            var target = player.Markers.Keys.Single();
            // Add returns false for an obstacle that was marked before, so an arrow that goes back
            // to an earlier one fails here.
            Assert.True(seen.Add(target));
            // The tip of the arrow must lie where a click hits the obstacle itself, not something
            // in front of it.
            Assert.True(player.Reaches(player.TipOf(target), target), $"A click at the arrow misses obstacle {seen.Count}.");
            yield return player.Wait(0.5f);
            yield return player.Clear(target);
            yield return player.Until(() => !player.Entities.Contains(target));
        }

        // At least three obstacles have to be cleared, so a path that has become too short to show
        // anything fails.
        Assert.True(seen.Count > 2);

        // A marker counts only while its entity still exists. One left over from an obstacle that
        // was just cleared doesn't let the loop go on.
        bool IsLedOn() => !player.IsInMainHud || player.Quests.IsConditionMet(goal) || player.Markers.Keys.Any(player.Entities.Contains);
    }

    private static IEnumerator SetOffDynamite(Player player)
    {
        var button = player.Screen<DynamiteHudView>();
        // The energy is noted before the blast and compared afterwards, to show that dynamite
        // doesn't use any up.
        var energy = player.AmountOf(Energy);
        yield return player.Settle();
        yield return player.Until(() => ArrowOf(button).ActiveSelf);
        yield return player.Picture("dynamite-first");
        // Nothing is marked in the world yet. The rock is highlighted once the confirm panel is
        // open.
        Assert.Empty(player.Markers);

        yield return player.ClickHud(nameof(DynamiteHudView));
        yield return player.UntilOpen<ConfirmPanelView>();
        yield return player.Wait(1);
        yield return player.Picture("dynamite-then-rock");
        Assert.True(player.Services.WorldObjectHighlightService.IsHighlighted(DesignIds.Of("Chalkstep/FirstRock")));
        yield return player.Click<ConfirmPanelView>("TickButton");
        yield return player.Until(() => player.Quests.AreAllConditionsMet(DesignIds.Of("Chalkstep/Blast")));
        Assert.True(player.AmountOf(Energy) >= energy);
        yield return player.Settle();
        // The view is fetched again, so the check doesn't rest on the one held since before the
        // panel opened.
        Assert.False(ArrowOf(player.Screen<DynamiteHudView>()).ActiveSelf);
    }

    private static IEnumerator EarnStar(Player player)
    {
        // One stick must be in stock before the star is asked for, so that the way can lead to the
        // dynamite button.
        player.Give(DynamiteRegular, 1);
        yield return player.Settle();
        yield return player.ClickHud("HudStarRatingButton");
        yield return player.UntilOpen<StageStarRatingMainScreen>();
        yield return player.Wait(1);
        var star = LoadedScenes.FindAll<StageMilestoneItem>().Single(item => item.Data.QuestId == DesignIds.Of("Chalkstep/Bangs"));
        yield return player.Click(star.GuidanceButton);
        yield return player.UntilMainHud();
        yield return player.Until(() => ArrowOf(player.Screen<DynamiteHudView>()).ActiveSelf);
        yield return player.Picture("star-to-dynamite");
        // The arrow must outlast a long time without input, because it belongs to the request and
        // not to a timer.
        yield return player.Wait(20);
        Assert.True(ArrowOf(player.Screen<DynamiteHudView>()).ActiveSelf);

        // The use of dynamite is reported straight to the quest systems, without a blast. That is
        // enough to finish the star's quest and take the arrow away.
        player.Arrange(static game => game.QuestSystems.ActionPerformed(
            QuestActionUseDynamite, DynamiteRegular, EntityIdConstants.StageC1S2, EntityId.Invalid, 3));
        yield return player.Settle();
        Assert.False(ArrowOf(player.Screen<DynamiteHudView>()).ActiveSelf);
    }

    /// <summary>
    /// What is switched on and off is the first child of the arrow's object, so the order of the
    /// children matters to the tests that read it.
    /// </summary>
    private static SceneObject ArrowOf(DynamiteHudView view) => view.GuidanceArrow.SceneObject.Children[0];
}
