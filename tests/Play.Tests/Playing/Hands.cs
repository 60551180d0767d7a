using Modules.ZoneSimulation.Actions.AnimalEncounter;
using Modules.ZoneSimulation.Actions.Quests;
using Modules.ZoneSimulation.Actions.StageMilestones;
using Modules.ZoneSimulation.Actions.VisualProgression;
using Pallmere.Design;
using Pallmere.Design.Tests;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

/// <summary>
/// Carries out the decisions of the simulated player with the mouse, through the world and its screens. Each click must cause exactly the
/// action that was decided. The story has thousands of clicks, so actions that were repeated often enough are left to the rules.
/// STORY_PRACTICE sets how often each is done with the mouse.
/// </summary>
internal sealed partial class Hands(Player player, int whim)
{
    private const int FullOfEnergy = 200;

    /// <summary>How many actions may fail, and how many may have no place to click. If there are more, the test fails.</summary>
    private const int Slips = 1, Hidden = 4;

    private static readonly int Practice = int.Parse(Environment.GetEnvironmentVariable("STORY_PRACTICE") ?? "2");

    private readonly Player _player = player;
    private readonly Dictionary<(Type Deed, Key On), int> _practised = [];
    private readonly HashSet<Type> _done = [];
    private readonly HashSet<EntityId> _led = [];
    private readonly List<string> _slips = [], _hidden = [], _lost = [];
    private Type _expected = typeof(IZoneAction);
    private TimeSpan _waited;
    private int _newsInTurn;

    private ZoneSimulation Zone => _player.Zone;

    private bool IsDone => _done.Contains(_expected);

    private DateTime Now => _player.Services.TimeService.GetDateTimeNow();

    public IEnumerator PlayThrough(string quest) => PlayThrough(DesignIds.Of(quest));

    public IEnumerator PlayThrough(EntityId quest)
    {
        _player.Services.MessageHub.Subscribe<ExecutedZoneActionEvent>(executed => _done.Add(executed.Action.GetType()), this);
        _player.Services.MessageHub.Subscribe<ExecutedServerActionEvent>(executed => _done.Add(executed.Action.GetType()), this);
        var mind = new SimulatedPlayer(Zone, Now) { Whim = whim };
        while (!_player.Quests.IsQuestCompleted(quest))
        {
            foreach (var energy in (Key[])[Energy, MergeTwoEnergy])
            {
                if (_player.AmountOf(energy) < FullOfEnergy / 2)
                    _player.Give(energy, FullOfEnergy);
            }

            foreach (var open in mind.OpenQuests.Where(open => Zone.Quests.GetQuestStageId(open) == _player.CurrentStage && _led.Add(open)))
                yield return FollowArrows(open);

            var deed = mind.Decide(Now);
            if (deed != null && !IsBenchwork(deed) && !IsLeftToRules(deed))
            {
                // Something may have appeared in the meantime that changes the decision.
                yield return BackToHud();
                deed = mind.Decide(Now);
            }

            yield return deed != null ? Do(deed) : Rest(mind);
        }

        yield return BackToHud();
    }

    /// <summary>Asks for the way to each goal of a quest. A click at the tip of the arrow must hit the object at which it points.</summary>
    private IEnumerator FollowArrows(EntityId quest)
    {
        foreach (var goal in Zone.Quests.GetAllConditionsOfQuest(quest, sorted: true).Where(goal => !Zone.Quests.IsConditionMet(goal)))
        {
            yield return BackToHud();
            var guidance = _player.Services.DeepLinkGuidanceService;
            if (!guidance.GuideMeToQuestCondition(goal, quest, null) || guidance.CurrentGuidance.Response != GuidanceResponse.FoundInStage)
                continue;
            yield return _player.Wait(1);
            if (!_player.IsInMainHud)
                continue;
            foreach (var marked in _player.Markers.Keys.Where(marked => !_player.Reaches(_player.TipOf(marked), marked)))
                Note(_lost, 0, $"{Zone.Quests.GetName(quest)}: the arrow to {_player.ObjectOf(marked)} ends beside it");
            guidance.FinishActiveGuidance();
        }
    }

    private IEnumerator Rest(SimulatedPlayer mind)
    {
        yield return BackToHud();
        _waited += TimeSpan.FromMinutes(2);
        Assert.True(_waited < TimeSpan.FromHours(5),
            $"The story stops at {string.Join(", ", mind.OpenQuests.Select(Zone.Quests.GetName))}.");
        yield return _player.Skip(TimeSpan.FromMinutes(2));
    }

    private IEnumerator Do(IZoneAction deed)
    {
        _waited = default;
        if (ComesByItself(deed))
        {
            Assert.True(++_newsInTurn < 20, $"{deed.GetType().Name} waits, and the game doesn't show what for.");
            yield return deed is ZoneMergeTwoUnlockLevelTilesAction or ZoneMergeTwoAutoPopItemBubbleAction ? OpenBench() : BackToHud();
            yield return _player.Wait(1);
            yield break;
        }

        _newsInTurn = 0;
        if (IsLeftToRules(deed))
        {
            LeaveToRules(deed);
            yield return null;
            yield break;
        }

        var kind = KindOf(deed);
        _practised[kind] = _practised.GetValueOrDefault(kind) + 1;
        _done.Clear();
        _expected = deed.GetType();
        var slips = _slips.Count;
        yield return Attended(ByHand(deed));
        if (_slips.Count > slips)
            yield break;
        for (var moment = 0; moment < 100 && !IsDone; moment++)
            yield return _player.Wait(0.1f);
        if (!IsDone)
            Note(_slips, Slips, $"{_expected.Name} on {DesignIds.NameOf(kind.On)} never came");
    }

    /// <summary>
    /// Carries out steps and reads any dialog that begins in the meantime. If an element can't be found, the next decision is made.
    /// </summary>
    private IEnumerator Attended(IEnumerator steps)
    {
        var open = new Stack<IEnumerator>([steps]);
        while (open.TryPeek(out var step))
        {
            if (!TryGoOn(step, out var isOver))
                yield break;
            if (isOver)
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
                if (_player.IsOpen<DialogScreenView>())
                    yield return ReadOn();
            }
        }
    }

    private bool TryGoOn(IEnumerator step, out bool isOver)
    {
        try
        {
            isOver = !step.MoveNext();
            return true;
        }
        catch (PlayFailedException slip)
        {
            Note(_slips, Slips, slip.Message);
            isOver = true;
            return false;
        }
    }

    private static void Note(List<string> list, int most, string what)
    {
        list.Add(what);
        TestContext.Current.TestOutputHelper?.WriteLine(what);
        Assert.True(list.Count <= most, string.Join('\n', list));
    }

    /// <summary>Continues the dialog with whichever button is available. There is none while the dialog opens or closes.</summary>
    private IEnumerator ReadOn()
    {
        var chat = _player.Screen<DialogScreenView>();
        Button[] buttons = [chat.SkipButton, chat.DoneButton, chat.CloseButton, chat.ContinueButton];
        return Array.Find(buttons, Player.Reachable.Contains) is { } button
            ? _player.Click(button.SceneObject)
            : _player.Wait(0.1f);
    }

    /// <summary>Leaves an action to the rules because a tall object is in front, which a player would clear first.</summary>
    private void DoUnseen(IZoneAction deed)
    {
        Note(_hidden, Hidden, $"{deed.GetType().Name} on {DesignIds.NameOf(KindOf(deed).On)} is hidden");
        LeaveToRules(deed);
    }

    private void LeaveToRules(IZoneAction deed)
    {
        var isOnPlot = Is(KindOf(deed).On, ZoneArchetype.FarmPlotType);
        _player.LeaveToRules(deed);
        if (isOnPlot)
            ShowAnew(((IEntityReference)deed).Id);
    }

    /// <summary>
    /// Builds a plot's object anew. A plot learns only from the player's own tools that it has been sown or harvested, so one that the
    /// rules have sown would otherwise sow again when the sickle reaches its ripe crop.
    /// </summary>
    private void ShowAnew(EntityId plot)
    {
        var world = _player.Services.WorldAssetService;
        // The old object is destroyed at the end of the frame, and the new one takes its id now.
        _player.ObjectOf(plot).RemoveWorldReference();
        world.UnloadAsset(plot);
        world.LoadAsset(plot, null);
    }

    private bool IsLeftToRules(IZoneAction deed) => IsRoutine(deed) && _practised.GetValueOrDefault(KindOf(deed)) >= Practice;

    private (Type Deed, Key On) KindOf(IZoneAction deed) =>
        (deed.GetType(), deed is IEntityReference { Id: var on } && on.IsValid ? _player.TypeOf(on) : None);

    /// <summary>Returns whether the game carries out the action by itself while the player reads or watches.</summary>
    private static bool ComesByItself(IZoneAction deed) => deed is ZoneConfirmLevelUpAction or ZoneRemoveDialogAction
        or ZoneSkipCinematicAction or ZoneResourceFactorySpawnAction or ZoneStageMilestoneClaimPointAction
        or ZoneUpdateMerchantBuildingOnShopCloseAction or ZoneMergeTwoUnlockLevelTilesAction or ZoneMergeTwoAutoPopItemBubbleAction;

    private bool IsRoutine(IZoneAction deed) => IsBenchwork(deed) || deed switch
    {
        // After its last gift an animal sleeps, and its bubble only shows this after a click.
        ZoneCollectAction x when Is(x.ZoneType, ZoneArchetype.Animals) =>
            Zone.AnimalLogic.GetInfo(x.Id, Now).State != ZoneAnimalInfo.AnimalState.GiftReady,
        ZoneCollectAction or ZoneFarmPlotSeedAction or ZoneProductionStartAction or ZoneFeedAnimalAction or ZoneOrderCompleteAction
            or ZoneMergeTwoDeliverTaskAction or ZoneAnimalReviveAction or ZoneAutoProductionRefuelAction or ZoneResourceFactoryStartAction
            or ZoneConversionBuildingConvertItemAction => true,
        _ => false,
    };

    private static bool IsBenchwork(IZoneAction deed) => deed is ZoneMergeTwoMoveItemAction or ZoneMergeTwoInvokeItemAction
        or ZoneMergeTwoDeleteBoardItemAction or ZoneMergeTwoConsumeNextPendingGiftAction;

    /// <summary>Reads and closes everything that is open, and everything that opens afterwards.</summary>
    private IEnumerator BackToHud()
    {
        for (var (quiet, tries) = (0, 0); quiet < 2; tries++)
        {
            Assert.True(tries < 60, $"No way leads back from {string.Join(", ", _player.OpenViews)}.");
            quiet = _player.IsInMainHud ? quiet + 1 : 0;
            if (quiet == 0)
            {
                yield return _player.IsOpen<DialogScreenView>() ? ReadOn()
                    : _player.AnswerScreen()
                    ?? (_player.IsOpen<MergeTwoGameView>() ? _player.Click(_player.Bench.CloseButtonView.CloseButton) : _player.Escape());
            }

            yield return _player.Wait(0.5f);
        }
    }

    private IEnumerator ByHand(IZoneAction deed) => deed switch
    {
        ZoneCompleteQuestAction x => Claim(x.Quest),
        ZonePayConditionFromInventoryAction x => Pay(x.ConditionId),
        ZoneSwitchStageAction x => _player.TravelByMap(x.StageId),
        ZoneFarmPlotSeedAction x => Sweep(x.Recipe, x),
        ZoneFeedAnimalAction x => _player.Sweep(Zone.AnimalFeedLogic.GetFeedInputTypeFromSlotType(_player.TypeOf(x.Id)), x.Id),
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
        ZoneMergeTwoDeleteBoardItemAction x => ThrowAway(x.BoardItemEntityId),
        ZoneMergeTwoConsumeNextPendingGiftAction => TakeGift(),
        ZoneOrderCompleteAction x => FillOrder(x.SlotIndex),
        ZoneBoatStartBoardingAction => _player.Click(Ferry),
        ZoneBoatDepositCrateAction x => Load(x.CrateIndex, x.RequestIndex),
        ZoneBoatApplyRewardsAction => UnloadFerry(),
        ZoneBuyMerchantBuildingOfferAction x => Buy(x.Id, x.OfferIndex),
        ZoneConversionBuildingConvertItemAction x => Brew(x.Id, x.ItemType),
        ZoneResourceFactoryStartAction x => Regrow(x.Id, x.ResourceType),
        ZoneAutoProductionRefuelAction x => Refuel(x.Id),
        ZoneAnimalReviveAction x => Wake(x.Id),
        ZoneDynamiteAction x => Blast(x.Cell),
        ZoneCollectRandomTreasureAction x => Unlock(x.EntityId),
        ZoneOpenNpcGachaPackAction x => OpenPack(x.PackType),
        _ => throw new PlayFailedException($"The hand doesn't know how to do {deed.GetType().Name}."),
    };

    private static bool Is(Key type, ZoneArchetype archetype) => ZoneKeyLookUp.HasArchetypeType(type, archetype);
}
