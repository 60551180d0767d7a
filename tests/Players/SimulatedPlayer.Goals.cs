/*
 * Turns the open goals of a quest, or the milestones of a stage, into the next move of a simulated
 * player. Pursue hands in a finished quest or passes its unmet goals to the second Pursue, which
 * picks a case by the type of condition; goals that ask for a deed go on to Perform. Need and
 * IsAtHand serve as guards but also start work or a journey, so a case that isn't taken can still
 * have had an effect. The loops over goals read the shared flag _hasActed, so a goal that must
 * wait leaves the turn to the next one.
 */
namespace Pallmere.Design.Tests;

// This part works on each kind of goal.
public sealed partial class SimulatedPlayer
{
    private void Pursue(EntityId quest)
    {
        var quests = game.Quests;
        if (quests.AreAllConditionsMet(quest))
        {
            if (game.Cinematic.HasPendingCinematic())
                Execute(new ZoneSkipCinematicAction(), Tap);
            Act(new ZoneCompleteQuestAction { Quest = quest }, Errand, PlaceToHandIn(quest));
            return;
        }

        foreach (var goal in quests.GetAllConditionsOfQuest(quest, sorted: true))
        {
            // A goal with an alternative is skipped once that alternative is fulfilled, even if
            // the goal itself is unmet. _hasActed is read again for each goal: if the first can
            // only wait, the second still gets its chance, and the sorted order decides which goal
            // claims goods first.
            if (!_hasActed && !quests.IsConditionMet(goal) && (quests.GetOrCondition(goal) is null || !quests.IsOrConditionFulfilled(goal)))
                Pursue(goal, quests.GetConditionInfo(goal), quests.GetCurrentConditionAmount(goal, Now), quests.GetQuestStageId(quest));
        }
    }

    /// <summary>Returns the farm for quests of the farm that take goods. All others can be handed in anywhere.</summary>
    private EntityId PlaceToHandIn(EntityId quest) => game.Quests.GetQuestStageId(quest) == HomeStage
        && game.Quests.GetAllConditionsOfQuest(quest, sorted: false).Exists(game.Quests.IsPayCondition) ? HomeStage : default;

    /// <summary>
    /// The first matching case wins, so the order matters: a building goal that names an entity is
    /// tried before the type of building, and buying comes last. A goal that matches no case does
    /// nothing in this turn.
    /// </summary>
    private void Pursue(EntityId goal, IQuestConditionTypeInfo info, int done, EntityId stage)
    {
        var required = info.GetRequiredAmount(goal);
        switch (info)
        {
            // Progress is counted apart from the stock: with 10 required and 4 done, 6 more are
            // provided whatever the storage holds.
            case IZoneResourceCollectedConditionInfo collect when IsAtHand(collect.GetItem(goal), stage):
                ProvideMore(collect.GetItem(goal), required - done);
                break;
            case IZonePlayerHasConditionInfo has when IsAtHand(has.GetItem(goal), stage):
                // Possession counts here, so the full amount is passed on and Need compares it
                // with the stock. Subtracting done as well would ask for too little.
                Need(required * has.GetItem(goal));
                break;
            // While goods are missing, the guard starts work on them and the payment is left for a
            // later turn.
            case IZonePayFromInventoryConditionInfo pay when Need(required * pay.GetItem(goal)):
                Act(new ZonePayConditionFromInventoryAction { ConditionId = goal }, Errand, PlaceToHandIn(game.Quests.GetQuestIdOfCondition(goal)));
                break;
            case IZoneHasBuildingConditionInfo build when build.GetEntityId(goal).IsValid:
                DealWith(build.GetEntityId(goal));
                break;
            case IZoneHasBuildingConditionInfo build when Is(build.GetBuilding(goal), ZoneArchetype.MiniProject):
                DealWithOne(Placed(build.GetBuilding(goal), stage));
                break;
            case IZoneHasBuildingConditionInfo build:
                Buy(build.GetBuilding(goal));
                break;
            case IZoneHasRemovedConditionInfo clear:
                // Entities named by the goal win over its kind of object; a null or empty list
                // falls back to what is placed on the stage.
                DealWithOne(clear.GetEntities(goal) is [_, ..] named ? named : Placed(clear.GetWorldObject(goal), stage));
                break;
            case IZoneHasUnveiledConditionInfo find:
                Explore(find.GetEntityId(goal) is { IsValid: true } hidden ? [hidden] : [.. Placed(find.GetWorldObject(goal), stage)]);
                break;
            case IZoneHasEncounteredAnimalConditionInfo meet:
                DealWithOne(Placed(meet.GetAnimalType(goal), stage));
                break;
            case IZoneHasSolvedWorldPuzzleConditionInfo solve:
                Solve(solve.GetPuzzleType(goal));
                break;
            case IZoneActionPerformedConditionInfo deed:
                Perform(deed.GetActionType(goal), deed.GetItem(goal), deed.GetEntityId(goal), deed.GetStageId(goal), stage);
                break;
        }
    }

    /// <summary>
    /// Known deeds come before the exemption for events, so they are still carried out while
    /// JoinsIn is true.
    /// </summary>
    private void Perform(Key action, Key item, EntityId entity, EntityId destination, EntityId stage)
    {
        switch (action)
        {
            case QuestActionChangePlayerName:
                Act(new ZoneChangeNicknameAction { Name = "Rosa" }, Journey);
                break;
            // The player is already at the destination and can't switch to it, so it leaves for
            // home and can travel back in a later turn.
            case QuestActionSwitchStage when destination == Here:
                GoTo(HomeStage);
                break;
            case QuestActionSwitchStage:
                GoTo(destination);
                break;
            case QuestActionProductionStarted:
                Start(RecipeOf(item));
                break;
            case QuestActionFeedAnimal:
                Feed(item);
                break;
            case QuestActionCompleteOrder:
                FillOrder();
                break;
            case QuestActionMergeItem or QuestActionCompleteMergeOrder:
                WorkOnEasiestTask();
                break;
            case QuestActionProgressionBuildingUnlocked or QuestActionBuildingStepCompleted:
                Raise(item);
                break;
            case QuestActionUseDynamite:
                Blast(item, stage);
                break;
            case QuestActionActivateTotems or QuestActionOpenChests:
                DealWithOne(entity.IsValid ? [entity] : Placed(item, stage));
                break;
            case QuestActionActivateStageResourceLootBoost when Need(Design.StageResourceBoosts.Get(item).BoostActivationCost):
                Act(new ZoneAddStageResourceLootBoostAction { BoostType = item }, Errand, stage);
                break;
            case QuestActionOpenGachaPack when game.NpcGachaLogic.FindAvailablePacks(Now) is [var pack, ..]:
                Act(new ZoneOpenNpcGachaPackAction { PackType = pack.ZoneType, Seed = NextSeed }, Journey);
                break;
            // Reached when the guards above fail, because the cost of the boost isn't covered yet
            // or no pack is available. Without this case, such a wait could end in the failure
            // below.
            case QuestActionActivateStageResourceLootBoost or QuestActionOpenGachaPack:
                break;
            case QuestActionConvertItem:
                Brew(item);
                break;
            case QuestActionMerchantPurchase:
                VisitPedlar();
                break;
            case QuestActionBoatLoadCrate:
                LoadFerry();
                break;
            case var _ when JoinsIn || _onlyDecides:
                // The goals of an event are completed by playing it.
                break;
            default:
                // Failing here shows at once that a quest asks for an unknown deed, instead of
                // leaving the player waiting for a goal it never works on.
                Assert.Fail($"The simulated player doesn't know how to do {action}.");
                break;
        }
    }

    /// <summary>
    /// The cost is checked first, wherever the player is, and Need starts work on what is missing.
    /// Level 0 means that the landmark must still be unlocked. Later steps are paid on the home
    /// stage, so from elsewhere the player travels there first.
    /// </summary>
    private void Raise(Key landmark)
    {
        var landmarks = game.VisualProgressionBuildingLogic;
        if (!Need(landmarks.GetNextStepCost(landmark)))
            return;
        if (landmarks.GetLevel(landmark) == 0)
            Act(new ZoneUnlockVisualProgressionBuildingAction { Id = landmark }, Errand, HomeStage);
        else if (!_hasActed && Here == HomeStage)
            PayStep(landmark);
        else
            GoTo(HomeStage);
    }

    private void PayStep(Key landmark)
    {
        // Scheduling must come first, because the second action names no landmark and just handles
        // the next step that is scheduled.
        Execute(new ZoneScheduleVisualProgressionBuildingStepAction { Id = landmark }, Errand);
        Act(new ZoneHandleNextScheduledProgressionBuildingStepAction(), Errand);
    }

    /// <summary>Claims the stars. The last milestone sends the player home with the missing piece of the landmark.</summary>
    private void ClaimStars()
    {
        var milestones = game.StageMilestonesLogic;
        var landmarks = game.VisualProgressionBuildingLogic;
        // ToList fixes the claimable milestones before the first claim, since both the claims and
        // the journey home change what the query would return.
        foreach (var milestone in milestones.GetAllQuests(Here).Select(quest => quest.QuestId).Where(milestones.IsQuestClaimable).ToList())
        {
            Execute(new ZoneStageMilestoneClaimPointAction { QuestId = milestone }, Tap);
            // The var pattern matches anything and just names the landmark, so the comparison
            // alone decides. The lookup depends on Here and must happen before the journey.
            if (landmarks.GetProgressionBuilding(Here) is var landmark && landmarks.GetExplorationQuestRequirement(landmark) != milestone)
                continue;
            TravelTo(HomeStage);
            PayStep(landmark);
            // The remaining milestones belong to the stage that was just left.
            return;
        }
    }

    private void ClearStages()
    {
        var milestones = game.StageMilestonesLogic;
        foreach (var stage in Design.GetStages().Select(config => config.StageId)
            .Where(stage => milestones.HasRewardConfig(stage) && stage != TreasureRiftStage01))
        {
            // The filter runs lazily, so _hasActed is checked anew before each milestone and an
            // action ends the loop.
            foreach (var open in milestones.GetAllQuests(stage).Where(quest => !_hasActed && !milestones.IsQuestClaimed(quest.QuestId)))
            {
                if (milestones.IsQuestClaimable(open.QuestId))
                {
                    // Travelling is enough, because ClaimStars looks at the milestones of the
                    // stage the player is on.
                    GoTo(stage);
                }
                else
                {
                    Pursue(open.ConditionId, milestones.GetConditionInfo(open.ConditionId),
                        milestones.GetConditionCurrentAmount(open.QuestId, Now), stage);
                }
            }

            DealWithOne(LeftOn(stage));
        }
    }
}
