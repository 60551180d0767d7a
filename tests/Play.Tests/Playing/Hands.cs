using Modules.ZoneSimulation.Actions.AnimalEncounter;
using Modules.ZoneSimulation.Actions.Quests;
using Modules.ZoneSimulation.Actions.StageMilestones;
using Modules.ZoneSimulation.Actions.VisualProgression;
using Pallmere.Design;
using Pallmere.Design.Tests;
using static Modules.GameEnums.ZoneTypeNames.Key;
using Key = Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

/// <summary>
/// Carries out with the mouse what the simulated player decides: where the thing stands, and through its screen. Each click must bring the
/// very action that was decided on. What it has practised on a kind of thing it leaves to the rules, since the story has thousands of
/// clicks; STORY_PRACTICE sets after how many times.
/// </summary>
internal sealed class Hands(Player player, int whim)
{
    private const Key Board = MergeTwoTestBoard;
    private const int FullOfEnergy = 200;

    private static readonly int Practice = int.Parse(Environment.GetEnvironmentVariable("STORY_PRACTICE") ?? "2");

    private readonly Dictionary<(Type Deed, Key On), int> _practised = [];
    private readonly List<Type> _done = [];
    private Type _expected = typeof(IZoneAction);
    private TimeSpan _waited;
    private int _newsInTurn;

    private ZoneSimulation Zone => player.Zone;

    private DateTime Now => player.Services.TimeService.GetDateTimeNow();

    public IEnumerator PlayThrough(string quest)
    {
        player.Services.MessageHub.WatchAll(message =>
        {
            if (message is IZoneAction)
                _done.Add(message.GetType());
        }, this);
        var mind = new SimulatedPlayer(Zone, Now) { Whim = whim };
        while (!player.Quests.IsQuestCompleted(DesignIds.Of(quest)))
        {
            foreach (var energy in (Key[])[Energy, MergeTwoEnergy])
            {
                if (player.AmountOf(energy) < FullOfEnergy / 2)
                    player.Give(energy, FullOfEnergy);
            }

            var deed = mind.Decide(Now);
            if (deed != null && !IsBenchwork(deed) && !IsLeftToRules(deed))
            {
                // What has come up meanwhile may change his mind.
                yield return BackToHud();
                deed = mind.Decide(Now);
            }

            yield return deed != null ? Do(deed) : Rest(mind);
        }

        yield return BackToHud();
    }

    private IEnumerator Rest(SimulatedPlayer mind)
    {
        yield return BackToHud();
        _waited += TimeSpan.FromMinutes(2);
        Assert.True(_waited < TimeSpan.FromHours(5),
            $"The story stops at {string.Join(", ", mind.OpenQuests.Select(Zone.Quests.GetName))}.");
        yield return player.Skip(TimeSpan.FromMinutes(2));
    }

    private IEnumerator Do(IZoneAction deed)
    {
        _waited = default;
        // The factory lets out by itself what has grown.
        if (deed is ZoneConfirmLevelUpAction or ZoneRemoveDialogAction or ZoneSkipCinematicAction or ZoneResourceFactorySpawnAction)
        {
            Assert.True(++_newsInTurn < 20, $"{deed.GetType().Name} waits, and the game doesn't show what for.");
            yield return BackToHud();
            yield return player.Wait(1);
            yield break;
        }

        _newsInTurn = 0;
        if (IsLeftToRules(deed) || ByHand(deed) is not { } steps)
        {
            LeaveToRules(deed);
            yield return null;
            yield break;
        }

        var kind = KindOf(deed);
        _practised[kind] = _practised.GetValueOrDefault(kind) + 1;
        _done.Clear();
        _expected = deed.GetType();
        yield return Attended(steps);
        yield return player.Until(() => _done.Contains(_expected), what: $"{_expected.Name} on {DesignIds.NameOf(kind.On)}");
    }

    /// <summary>Somebody may begin to speak at any time, and a player listens before he goes on.</summary>
    private IEnumerator Attended(IEnumerator steps)
    {
        var open = new Stack<IEnumerator>([steps]);
        while (open.TryPeek(out var step))
        {
            if (!step.MoveNext())
            {
                open.Pop();
            }
            else if (step.Current is IEnumerator nested)
            {
                open.Push(nested);
            }
            else
            {
                yield return step.Current;
                if (player.IsOpen<DialogScreenView>())
                    yield return ReadOn();
            }
        }
    }

    /// <summary>By whichever button of the chat there is; none while it comes or goes.</summary>
    private IEnumerator ReadOn()
    {
        var chat = player.Screen<DialogScreenView>();
        Button[] buttons = [chat.SkipButton, chat.DoneButton, chat.CloseButton, chat.ContinueButton];
        return Array.Find(buttons, Player.Reachable.Contains) is { } button
            ? player.Click(Player.PlaceOf(button.SceneObject))
            : player.Wait(0.1f);
    }

    /// <summary>What a server would decide is no message.</summary>
    private void LeaveToRules(IZoneAction deed)
    {
        if (deed is IMessage)
            player.Publish((dynamic)deed);
        else
            player.Services.ZoneSimulationService.ExecuteServerAction((dynamic)deed);
    }

    private bool IsLeftToRules(IZoneAction deed) => IsRoutine(deed) && _practised.GetValueOrDefault(KindOf(deed)) >= Practice;

    private (Type Deed, Key On) KindOf(IZoneAction deed) =>
        (deed.GetType(), deed is IEntityReference { Id: var on } && on.IsValid ? player.TypeOf(on) : None);

    private static bool IsRoutine(IZoneAction deed) => deed is ZoneCollectAction or ZoneFarmPlotSeedAction or ZoneProductionStartAction
        or ZoneFeedAnimalAction or ZoneOrderCompleteAction or ZoneMergeTwoDeliverTaskAction || IsBenchwork(deed);

    private static bool IsBenchwork(IZoneAction deed) => deed is ZoneMergeTwoMoveItemAction or ZoneMergeTwoInvokeItemAction;

    /// <summary>Reads and closes whatever is open, and what comes after it.</summary>
    private IEnumerator BackToHud()
    {
        for (var (quiet, tries) = (0, 0); quiet < 2; tries++)
        {
            Assert.True(tries < 60, $"No way leads back from {string.Join(", ", player.OpenViews)}.");
            quiet = player.IsInMainHud ? quiet + 1 : 0;
            if (quiet == 0)
            {
                yield return player.IsOpen<DialogScreenView>() ? ReadOn()
                    : player.AnswerScreen()
                    ?? (player.IsOpen<MergeTwoGameView>() ? player.Click(player.Bench.CloseButtonView.CloseButton) : player.Escape());
            }

            yield return player.Wait(0.5f);
        }
    }

    /// <summary>Null where the rules must do.</summary>
    private IEnumerator? ByHand(IZoneAction deed) => deed switch
    {
        ZoneCompleteQuestAction x => Claim(x.Quest),
        ZonePayConditionFromInventoryAction x => Pay(x.ConditionId),
        ZoneSwitchStageAction x => Travel(x.StageId),
        ZoneFarmPlotSeedAction x => Sweep(x.Recipe, x),
        ZoneFeedAnimalAction x => player.Sweep(Zone.AnimalFeedLogic.GetFeedInputTypeFromSlotType(player.TypeOf(x.Id)), x.Id),
        ZoneProductionStartAction x => Make(x.Id, x.ZoneType),
        ZoneCollectAction x when Is(x.ZoneType, ZoneArchetype.FarmPlotType) => Sweep(None, x),
        ZoneCollectAction x => Work(x),
        ZoneInteractWithPuzzlePieceAction x => Work(x),
        ZoneCreateBuildingAction x => Build(x),
        ZoneCompleteBuildingStepAction x => BuildStep(x.Id),
        ZoneUnlockVisualProgressionBuildingAction x => Mend(x.Id),
        ZoneScheduleVisualProgressionBuildingStepAction x => Mend(x.Id),
        ZoneResearchAnimalEncounterAction x => Spin(x.Id),
        ZoneMergeTwoMoveItemAction x => Merge(x.StartPosition, x.TargetPosition),
        ZoneMergeTwoInvokeItemAction x => Rummage(x.BoardItemEntityId),
        ZoneMergeTwoDeliverTaskAction x => Deliver(x.TaskId),
        ZoneOrderCompleteAction x => FillOrder(x.SlotIndex),
        _ => null,
    };

    private IEnumerator Claim(EntityId quest)
    {
        yield return OpenQuests(quest);
        yield return player.Click(CardOf(quest).ClaimReward);
    }

    private IEnumerator Pay(EntityId goal)
    {
        var quest = Zone.Quests.GetQuestIdOfCondition(goal);
        yield return OpenQuests(quest);
        yield return player.Click(CardOf(quest).ItemButton);
        yield return player.UntilOpen<QuestDetailsView>();
        yield return player.Wait(0.5f);
        yield return player.Click(player.Screen<QuestDetailsView>().RowOf(goal).PayButton);
    }

    private IEnumerator OpenQuests(EntityId quest)
    {
        // Somebody may begin to speak first.
        while (!player.IsOpen<QuestOverviewView>())
        {
            yield return BackToHud();
            if (player.IsOpen<QuestHUDButton>())
                yield return player.Click<QuestHUDButton>("Root");
            yield return player.Wait(0.5f);
        }

        player.Publish(new CenterQuestViewEvent(quest));
        yield return player.Wait(0.6f);
    }

    private QuestOverviewItem CardOf(EntityId quest)
    {
        var cards = player.Screen<QuestOverviewView>().Cards;
        return cards.FirstOrDefault(card => card.QuestId == quest) ?? throw new PlayFailedException(
            $"{Zone.Quests.GetName(quest)} is missing among {string.Join(", ", cards.Select(card => Zone.Quests.GetName(card.QuestId)))}.");
    }

    private IEnumerator Travel(EntityId stage)
    {
        yield return player.ClickHud("HudMapButton");
        yield return player.UntilOpen<WorldMapScreenView>();
        yield return player.Wait(1);
        for (var page = 0; FindPlace() == null && page < 8; page++)
        {
            // First to the left end, and then on to the right.
            player.Robot.Wheel(Window.Size.X / 2, Window.Size.Y / 2, page < 3 ? 1 : -1);
            yield return player.Wait(1);
        }

        yield return player.Click(FindPlace() ?? throw new PlayFailedException($"The map has no way to {stage}."));
        yield return player.Until(
            () => player.CurrentStage == stage && player.IsInActiveZone && (player.IsInMainHud || player.IsOpen<DialogScreenView>()));

        Button? FindPlace() => player.Screen<WorldMapScreenView>().Locations.Where(place => place.StageId == stage)
            .Select(place => place.Button).FirstOrDefault(Player.Reachable.Contains);
    }

    /// <summary>What stands in front of a plot may hide it; one of its neighbours does as well.</summary>
    private IEnumerator Sweep(Key tool, IEntityReference deed)
    {
        var plot = deed.Id;
        var isBare = Zone.ProductionLogic.TryGetProduction(plot) is null;
        foreach (var like in player.EntitiesOf(player.TypeOf(plot)).OrderBy(other => other != plot)
            .Where(other => Zone.ProductionLogic.TryGetProduction(other) is null == isBare
                && (isBare || Zone.CollectLogic.IsCollectable(other, Now, ignoreUnsupportedTypes: false))).ToList())
        {
            yield return player.LookAt(player.ObjectOf(like).Transform.Position);
            if (!player.CanClick(like))
                continue;
            yield return player.Sweep(tool, like);
            yield break;
        }

        LeaveToRules((IZoneAction)deed);
    }

    /// <summary>One click for the price, if it has one, and one for the work. The farmer may have far to go.</summary>
    private IEnumerator Work(IEntityReference deed)
    {
        var subject = deed.Id;
        yield return player.Until(() => player.Services.GameWorldReferenceService.TryGetWorldReference(subject, out var found)
            && found.IsViewLoaded, what: $"{DesignIds.NameOf(player.TypeOf(subject))} to appear");
        yield return player.LookAt(player.ObjectOf(subject).Transform.Position);
        if (!player.CanClick(subject))
        {
            // Something tall stands in front, which a player would clear first.
            LeaveToRules((IZoneAction)deed);
            yield break;
        }

        yield return player.Click(subject);
        yield return player.Wait(0.6f);
        if (player.IsFarmerIdle && player.IsInMainHud && player.Entities.Contains(subject) && !_done.Contains(_expected))
            yield return player.Click(subject);
    }

    private IEnumerator Make(EntityId workshop, Key good)
    {
        yield return player.Open<ProductionScreenView>(workshop);
        yield return player.StartRecipe(good);
    }

    private IEnumerator Build(ZoneCreateBuildingAction plan)
    {
        var type = plan.ZoneType;
        var place = player.MiddleOf(type, plan.X, plan.Y);
        yield return player.LookAt(place);
        yield return player.OpenBuildMenu(TabOf(type));
        yield return player.Click(player.CardOf(type).ItemButton);
        yield return player.UntilOpen<ConfirmPanelView>();
        yield return player.Wait(0.6f);
        if (!player.Screen<ConfirmPanelView>().TickButton.Button.Interactable)
        {
            // Where the game offers no room, the rules find some. Only the mode that places shows a new building by itself.
            yield return player.Escape();
            var before = player.EntitiesOf(type);
            player.Publish(plan);
            player.Publish(new WorldObjectsCreatedEvent(plan.StageId, player.EntitiesOf(type).Except(before).ToHashSet(), false));
            yield break;
        }

        yield return player.ConfirmPreview();
    }

    private static MarketScreenView.TabType TabOf(Key type) =>
        Is(type, ZoneArchetype.Animals) ? MarketScreenView.TabType.Animals
        : Is(type, ZoneArchetype.FarmPlotType) ? MarketScreenView.TabType.Farms
        : Is(type, ZoneArchetype.Decoration) ? MarketScreenView.TabType.Decorations
        : type == LP_PlumTree ? MarketScreenView.TabType.FragmentBuildings
        : MarketScreenView.TabType.ProductionBuildings;

    private IEnumerator BuildStep(EntityId site)
    {
        yield return player.Click(site);
        yield return player.UntilOpen<BuildingStagesScreen>();
        yield return player.Wait(1);
        yield return player.Click(player.Screen<BuildingStagesScreen>().Card.CompleteStageButton);
    }

    private IEnumerator Mend(Key landmark)
    {
        var subject = player.EntitiesOf(landmark).Single();
        yield return player.LookAt(player.ObjectOf(subject).Transform.Position);
        yield return player.Wait(0.5f);
        var bubble = (VisualProgressionBubbleView)player.BubbleOf(
            subject, GameWorldOverlayService.GameWorldOverlayType.VisualProgressionBuildingBubble)!;
        if (!bubble.UnlockView.IsRunning && !bubble.UpgradeView.IsRunning)
        {
            // A notice may slide over it.
            yield return player.Until(() => Player.Reachable.Contains(bubble.Button));
            yield return player.Click(bubble.Button);
        }

        yield return player.Wait(1.2f);
        var pay = Zone.VisualProgressionBuildingLogic.GetLevel(landmark) == 0
            ? bubble.UnlockView.UnlockButton : bubble.UpgradeView.SubmitButton;
        yield return player.Until(() => Player.Reachable.Contains(pay), what: "the landmark's button");
        yield return player.Click(pay);
        yield return player.Until(() => !Zone.VisualProgressionBuildingLogic.HasPendingUpgradeStep());
    }

    private IEnumerator Spin(EntityId fox)
    {
        yield return player.Click(fox);
        yield return player.UntilOpen<AnimalEncounterScreen>();
        yield return player.Wait(1);
        yield return player.Click<AnimalEncounterScreen>("SpinButton");
        yield return player.Wait(2.7f);
    }

    private IEnumerator OpenBench()
    {
        if (player.IsOpen<MergeTwoGameView>())
            yield break;
        yield return BackToHud();
        yield return player.OpenBench();
        _done.Clear();
    }

    private IEnumerator Merge(BoardPosition from, BoardPosition to)
    {
        yield return OpenBench();
        yield return player.Drag(player.PieceAt(from.X, from.Y), player.PieceAt(to.X, to.Y));
    }

    private IEnumerator Rummage(EntityId piece)
    {
        yield return OpenBench();
        for (var click = 0; click < 2 && _done.Count == 0; click++)
        {
            yield return player.Click(player.Bench.BoardItemViews[piece]);
            yield return player.Wait(0.3f);
        }
    }

    private IEnumerator Deliver(EntityId task)
    {
        yield return OpenBench();
        yield return player.Wait(1);
        yield return player.Click(player.Bench.TaskView.SpawnedTasks.First(card => card.TaskItem.TaskId == task).DeliverButton);
        yield return player.Wait(2);
    }

    private IEnumerator FillOrder(int slot)
    {
        yield return player.Click(player.EntitiesOf(Orderboard).Single());
        yield return player.UntilOpen<TaskboardView>();
        yield return player.Wait(0.6f);
        yield return player.Click(Player.PlaceOf(player.Screen<TaskboardView>().Orders[slot].SceneObject));
        yield return player.Wait(0.3f);
        yield return player.Click(player.Screen<TaskboardView>().DeliverButton);
        yield return player.ClaimRewards();
    }

    private static bool Is(Key type, ZoneArchetype archetype) => ZoneKeyLookUp.HasArchetypeType(type, archetype);
}
