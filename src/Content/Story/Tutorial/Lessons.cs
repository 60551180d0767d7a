/*
 * Writes the screenplays that guide the player through the first quests. A lesson hands its steps
 * to the method Lesson, which opens the hint line, lets the steps add their clips and then leads
 * to the reward. Most steps are a Lead with a result and a list of cues. The order of the cues
 * matters: if several are due, the last one is shown. The conditions read the state of the game
 * while the cinematic plays, so the guidance can also return to an earlier cue.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Content.Story.Cue;
using static Pallmere.Game.Story.CombinedCondition;
using static Pallmere.Game.Story.ItemsInStorageCondition.ItemsInStorageCheckType;

namespace Pallmere.Content.Story;

/// <summary>The tutorial for each of the first quests. Each ends with a hand that points at the reward of the quest.</summary>
internal sealed class Lessons(MainInstaller services)
{
    /// <summary>
    /// The vector from the middle of the meadow to that of the picture. The meadow is then visible to the left of the dialog that follows.
    /// </summary>
    private static readonly Vector3 BesideMeadow = new(9, 0, 2);

    /// <summary>
    /// As the last cue of a Lead it has no pointers, so the hand disappears while the player moves
    /// a tool. It also holds back the hint for the quest button.
    /// </summary>
    private static BaseCompleteCondition HoldsTool => Any(new HarvestToolCondition(true), new SeedToolCondition(true));

    /// <summary>
    /// Also met if there is no mill, because All is true for an empty list.
    /// </summary>
    private static BaseCompleteCondition MillIsIdle => new StateCondition(static game => game.EntitiesOf(FeedMill)
        .All(mill => !game.ZoneinfoService.Stage.ProductionBuilding.GetInfo(mill, game.Now).GoodInProduction.IsValid));

    /// <summary>
    /// One mill with finished goods is enough. Without a mill this isn't met.
    /// </summary>
    private static BaseCompleteCondition MillHasFeed => new StateCondition(static game => game.EntitiesOf(FeedMill)
        .Any(mill => game.ZoneinfoService.Stage.ProductionBuilding.GetInfo(mill, game.Now).FinishedProductions.Count > 0));

    /// <summary>Whether there are goods for an order. Whoever has skipped lessons may have delivered the first ones already.</summary>
    private static BaseCompleteCondition CanDeliver =>
        new StateCondition(static game => game.ZoneinfoService.Stage.OrderBoard.IsAnyOrderFulfilled(game.Now));

    /// <summary>
    /// Whether there are goods for the chosen order. The board opens at such an order, but the player may choose another.
    /// </summary>
    private static BaseCompleteCondition CanDeliverChosen =>
        new StateCondition(static game => game.UiServiceWrapper.GetOpenScreens().OfType<TaskboardView>()
            .Any(static board => board.DeliverHighlight.ActiveSelf));

    /// <summary>
    /// Met before the quest is completed, as soon as its goals are reached, and still met
    /// afterwards. So it ends the practice, while the reward that follows needs the quest itself to
    /// be complete.
    /// </summary>
    public static BaseCompleteCondition GoalsMet(string quest)
    {
        var id = IdOf(quest);
        return Any(new QuestCompleteCondition(id), new StateCondition(game => game.Player.QuestsInfo.AreAllConditionsMet(id)));
    }

    /// <summary>
    /// Has no steps of its own, because the goals are already met when the player enters a name in
    /// the arrival cinematic. Only the reward is left.
    /// </summary>
    public static Screenplay Ledger() => Lesson("Ledger", static lesson => lesson, explainsReward: true);

    /// <summary>
    /// If the player lets go of the tool too early, the last cue is no longer due, and the scythe
    /// or the plot is shown again.
    /// </summary>
    public static Screenplay Harvest() => Lesson("Harvest", explainsReward: true, steps: static lesson => lesson
        .Lead("harvest", GoalsMet("Harvest"),
            Mark(FarmPlot, "Lessons.harvest.plot", new GameworldHighlightFarmPlotAsset { ReadyForConsumption = true }),
            Sweep(Scythe, "Lessons.harvest.sickle"),
            new Cue(HoldsTool, "Lessons.harvest.sweep")));

    /// <summary>
    /// The first cue needs a plot that isn't ripe. Without one, no plot is marked.
    /// </summary>
    public static Screenplay Sow() => Lesson("Sow", static lesson => lesson
        .Lead("sow", GoalsMet("Sow"),
            Mark(FarmPlot, "Lessons.sow.plot", new GameworldHighlightFarmPlotAsset())
                .When(new StateCondition(static game => game.FarmPlots(isRipe: false).Any())),
            Sweep(Wheat, "Lessons.sow.seeds"),
            new Cue(HoldsTool, "Lessons.sow.sweep")));

    /// <summary>
    /// The energy cue looks up the selected object again at each check, and is due only if that is
    /// one of the bushes. The last cue has neither a hint nor pointers. It outranks the others
    /// while a bush has a queued interaction, so the player isn't asked to tap again. The camera
    /// moves to the meadow only when the main HUD is back.
    /// </summary>
    public Screenplay Bushes() => Lesson("Bushes", lesson => lesson
        .Lead("clear", GoalsMet("Bushes"),
            Mark(CommonBushMedium001, "Lessons.bushes.bush").Deselecting(),
            Tap(() => new UiReferenceKey(UIEnergyBubble, services.WorldObjectSelectionService.GetSelectedObject()), "Lessons.bushes.energy")
                .When(new StateCondition(
                    game => game.EntitiesOf(CommonBushMedium001).Contains(services.WorldObjectSelectionService.GetSelectedObject())))
                .Optional(),
            new Cue(new StateCondition(
                game => game.EntitiesOf(CommonBushMedium001).Any(services.EnergyBubbleService.HasQueuedInteractionWith)), ""))
        .Wait(0.5f)
        .Until(IsInMainHud)
        .Do(LookAt(IdOf("Meadow"), BesideMeadow))
        .Do(new TimelineLabelAsset { Message = "Lessons.bushes.fog", Duration = 3 })
        .Wait(3));

    /// <summary>
    /// Each cue becomes due when its element can be reached, so the hand moves on from the button
    /// to the tab, the card and the confirmation. The last one replaces the rules of Tap, so its
    /// whitelist no longer applies.
    /// </summary>
    public static Screenplay BuildMill() => Lesson("FeedMill", static lesson => lesson
        // The mill is placed in the middle of the window. At the place of the bushes it would hide the field.
        .Do(LookAt(IdOf("Meadow")))
        .Lead("build", GoalsMet("FeedMill"),
            Tap(UIBuildButton, "Lessons.mill.menu").Masked(),
            Tap(UIBuildProductionTab, "Lessons.mill.tab"),
            Tap(UIMarketItem, "Lessons.mill.card", of: FeedMill).Masked(),
            Tap(UIBuildConfirmButton, "Lessons.mill.place") with { Rules = new() { MovementDisabled = true } }));

    /// <summary>
    /// Three leads follow the goals of the quest, and one whose goal is already met shows nothing.
    /// When feed is finished, the last cue of the first lead sends the player out of the open
    /// screen, and the one before it then marks the mill. The text about skipping is chosen once,
    /// when the lesson is written.
    /// </summary>
    public Screenplay Hens() => Lesson("Hens", lesson => lesson
        .Lead("grind", GoalMet("Hens", 1),
            Mark(FeedMill, "Lessons.hens.mill").When(MillIsIdle).When(new ItemsInStorageCondition(OwnsMore, new ZoneIntData(Wheat, 1))),
            Drag(static () => new(UIProductionRecipe, TypeFilter: ChickenFeed), static () => new(UIProductionSlot), "Lessons.hens.recipe")
                .When(MillIsIdle),
            Tap(UISpeedUpButton, services.ShopServiceWrapper.IsActive ? "Lessons.hens.skip" : "Lessons.hens.skipWithoutShop")
                .Unless(MillIsIdle).Optional(),
            Mark(FeedMill, "Lessons.hens.collect").When(MillHasFeed),
            Tap(UILeaveButton, "Lessons.hens.leave").When(MillHasFeed))
        .Lead("feed", GoalMet("Hens", 2),
            Tap(UILeaveButton, "Lessons.hens.done"),
            Mark(ChickensFeedingSlot, "Lessons.hens.trough",
                new GameworldHighlightAnimalsFeedingSlotAsset { Animal = Chicken, IsEmpty = true })
                .Optional(),
            Sweep(ChickenFeed, "Lessons.hens.feed"))
        .Lead("eggs", GoalsMet("Hens"), Mark(Chicken, "Lessons.hens.eggs").Optional()));

    /// <summary>
    /// While no order can be fulfilled, the board isn't marked and the player is free to collect
    /// goods.
    /// </summary>
    public static Screenplay Order() => Lesson("Order", static lesson => lesson
        .Lead("order", GoalsMet("Order"),
            Mark(Orderboard, "Lessons.order.board").When(CanDeliver).Optional(),
            Tap(UIOrderDeliverButton, "Lessons.order.deliver").When(CanDeliverChosen).Optional()));

    /// <summary>
    /// Both drags start at the same tool. The first leads to a hidden piece of the same kind, the
    /// second to the visible one with index 1. The second outranks the first if both are possible.
    /// </summary>
    public Screenplay Workbench() => Lesson("Workbench", lesson => lesson
        .Lead("merge", GoalsMet("Workbench"),
            Tap(UI_Qyv_MergeBoardButton, "Lessons.workbench.open").Masked(),
            Tap(Piece(Chains.Drawer[1]), "Lessons.workbench.drawer").Optional(),
            Drag(Piece(Chains.Tools[1]), Piece(Chains.Tools[1], isHidden: true), "Lessons.workbench.cobweb"),
            Drag(Piece(Chains.Tools[1]), Piece(Chains.Tools[1], index: 1), "Lessons.workbench.merge"),
            Tap(UIMergeBoardOrderCompleteButton, "Lessons.workbench.deliver").Optional()));

    public static Screenplay Windmill() => Lesson("OpenWindmill", static lesson => lesson
        .Do(LookAt(IdOf("Windmill")))
        .Lead("unlock", GoalsMet("OpenWindmill"),
            Mark(Landmarks.Windmill, "Lessons.windmill.bubble"),
            Tap(UIVisualProgressionBubble, "Lessons.windmill.bubble", of: Landmarks.Windmill).Optional(),
            Tap(UIVisualProgressionBuyButton, "Lessons.windmill.unlock").Optional())
        // Otherwise the costs of the next step would open under the hint, and again under the flying reward.
        .Do(new DeselectGameWorldObjectAsset()));

    /// <summary>
    /// Quests and places share this prefix: "Ledger" becomes "Home/Ledger", and "Meadow" becomes
    /// "Home/Meadow".
    /// </summary>
    private static EntityId IdOf(string name) => DesignIds.Of($"Home/{name}");

    private static TimelineCameraControlAsset LookAt(EntityId subject, Vector3 offset = default) =>
        new() { TargetEntity = subject, EntityOffset = offset, Setting = new() { CameraMoveSpeed = 14 }, IsSkippable = true };

    /// <summary>
    /// Tests a single goal, so ("Hens", 1) looks up "Home/Hens/goal 1". It doesn't ask whether the
    /// quest is complete, but the screenplay's own end condition covers that.
    /// </summary>
    private static BaseCompleteCondition GoalMet(string quest, int number)
    {
        var goal = DesignIds.Of($"Home/{quest}/goal {number}");
        return new StateCondition(game => game.Player.QuestsInfo.IsConditionMet(goal));
    }

    private static Screenplay Lesson(string quest, Func<Screenplay, Screenplay> steps, bool explainsReward = false)
    {
        var isComplete = new QuestCompleteCondition(IdOf(quest));
        var hintLine = UiViewTypes.Get(nameof(TutorialHintView));
        // A player who has reached the goal while moving a tool over the field can continue to the end of the field.
        var open = Tap(UIQuestButton, "Lessons.reward.open").Unless(HoldsTool);
        // Listed after the quest button below, so it is the one shown when both can be reached.
        var complete = Tap(UIQuestCompleteButton, "Lessons.reward.complete");
        // Once the quest is complete, each Lead and Until counts as done, so a lesson that is
        // played again doesn't hold the player up.
        var lesson = new Screenplay(isOver: isComplete)
            .Do(new TimelineAssureUiOpenedAsset { WindowToBeOpened = hintLine, UseHudStatemachine = false });
        // The steps add to the same screenplay, so the reward comes after them. The cue for
        // leaving is first in the list and therefore the weakest: it brings the player out of an
        // open screen when no reward button is due.
        return steps(lesson)
            .Wait(1.5f)
            .Lead($"complete {quest}", isComplete,
                Tap(UILeaveButton, "Lessons.reward.leave").Optional(),
                (explainsReward ? open.Masked() : open).When(GoalsMet(quest)),
                (explainsReward ? complete.Masked() : complete).When(GoalsMet(quest)))
            .Do(new TimelineShowUIAsset { UiViewType = hintLine, ShowUi = false });
    }

    /// <summary>
    /// Returns the lookup itself and not its result, so the piece is searched for again whenever a
    /// cue asks. The index tells equal pieces apart.
    /// </summary>
    private Func<UiReferenceKey> Piece(Key item, int index = 0, bool isHidden = false) => new MergeBoardUiReferenceQuery
    {
        InfoService = services.ZoneInfoService, MergeBoard = MergeTwoTestBoard, Item = item, ItemIndex = index, Hidden = isHidden,
    }.TryFindReference;
}
