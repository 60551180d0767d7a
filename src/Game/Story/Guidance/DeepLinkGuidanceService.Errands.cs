namespace Pallmere.Game.Story;

// This part leads the player on from one target to the next until the errand is done.
public sealed partial class DeepLinkGuidanceService
{
    private Errand Reach(Func<bool> tryAssign) => new(tryAssign, () => State is { IsTargetUsed: true, IsTargetOnTheWay: false });

    /// <param name="amount">How much of the good the player needs. Without an amount, it is one more than now.</param>
    private Errand Get(Key type, int amount)
    {
        if (!_search.IsKept(type))
            return Reach(() => _search.TryAssignZoneType(type));
        var last = Count();
        var missing = Math.Max(1, amount - last);
        return new Errand(() => _search.TryAssignZoneType(type), () =>
        {
            // Goods that the player spends in the meantime have still been found.
            var now = Count();
            missing -= Math.Max(0, now - last);
            last = now;
            return missing <= 0;
        });

        int Count() => _infoService.Player.Items.GetAmount(type, _timeService.GetDateTimeNow());
    }

    /// <param name="quest">A quest, a star or an achievement.</param>
    private Errand Fulfil(EntityId goal, EntityId quest)
    {
        var quests = _infoService.Player.QuestsInfo;
        var stars = Stage.StageMilestones;
        var achievements = Stage.EventMilestones;
        return new Errand(() => _search.TryAssignQuestCondition(goal, quest), () =>
            stars.ContainsQuest(quest) ? stars.IsQuestClaimable(quest) || stars.IsQuestClaimed(quest)
            : achievements.ContainsQuest(quest) ? achievements.IsQuestClaimable(quest) || achievements.IsQuestClaimed(quest)
            : quests.IsConditionMet(goal) || quests.IsQuestCompleted(quest));
    }

    /// <summary>Continues an errand for which the player has travelled, unless it leads to yet another stage.</summary>
    private bool TryResume()
    {
        var isOpen = State.ContinuesElsewhere && !State.Errand!.IsDone();
        State.ContinuesElsewhere = false;
        State.ActiveGuidance = isOpen && State.Errand!.TryAssign() && !IsElsewhere() && (HasGuidanceInStage() || !State.HasClosedMap);
        return State.ActiveGuidance && ActOnAnswer(null);
    }

    /// <summary>
    /// Continues an errand behind the screen that it had opened, such as with the workshop that the player has just built.
    /// </summary>
    private bool TryLeadOnHere() =>
        !State.Errand!.IsDone() && State.Errand.TryAssign() && (HasGuidanceInStage() || HasGuidanceInHud()) && ActOnAnswer(null);

    /// <summary>Notes an action while a button of the HUD has the arrow. A blasted rock is replaced by the next one.</summary>
    private void NoteActionInHud()
    {
        if (State.Errand!.IsDone() || !State.Errand.TryAssign())
            FinishActiveGuidance();
    }

    private void StartLeading()
    {
        State.IsTargetClicked = State.IsTargetUsed = false;
        // The target may have been chosen on another stage.
        State.MayLeadOn = true;
        _tickProvider.Subscribe(LeadOn, SubscriptionOrigin.Zone, TriggerType.OncePer200MsGameTime);
    }

    private void StopLeading() => _tickProvider.Unsubscribe(LeadOn, TriggerType.OncePer200MsGameTime);

    /// <summary>Notes a click in the late update, in which the object reacts to it as well.</summary>
    private void NoteClick(EntityId entity)
    {
        if (IsGuidanceTarget(entity) && !IsWorkedOn(entity) && !HasOtherCrop(entity))
            _tickProvider.TriggerDelayed(() => State.IsTargetClicked = State.MayLeadOn = true, SubscriptionOrigin.Zone);
    }

    /// <summary>Returns whether the field must be harvested before the player can sow what the errand wants.</summary>
    private bool HasOtherCrop(EntityId entity) => GuidedPlace.TryFind(_infoService, entity, out var place)
        && ZoneKeyLookUp.GetArchetype(place.Type) == ZoneArchetype.FarmPlotType
        && Stage.FarmPlot.GetInfo(entity, _timeService.GetDateTimeNow()) is { State: FarmPlotState.Completed, CropRecipe: var crop }
        && ZoneKeyLookUp.IsInGroup(LastSearch, ZoneTypeNames.Group.Crops) && crop != LastSearch;

    private void NoteAction(IZoneAction action)
    {
        State.MayLeadOn = true;
        State.IsTargetUsed |= action is IEntityReference { Id: var entity } && IsGuidanceTarget(entity) && !IsWorkedOn(entity);
    }

    /// <summary>
    /// Looks again for what the player should do next. The camera doesn't move, because the player may be about to click something else.
    /// </summary>
    private void LeadOn(float seconds)
    {
        var shown = CurrentGuidance;
        var queued = shown.TargetLocations!.FindIndex(target => _energyBubbleService.HasQueuedInteractionWith(target.EntityId));
        if (!State.MayLeadOn && queued < 0)
            return;
        if (State.Errand!.IsDone())
        {
            FinishActiveGuidance();
            return;
        }

        // The farmer is about to fetch the good. An obstacle can be left to the farmer, while the player clicks the next one.
        if (queued >= 0 && !IsWorkedOn(shown.TargetLocations[queued].EntityId))
        {
            State.IsTargetClicked = false;
            return;
        }

        // A click that has only fetched some of the goods isn't the end, but a click that has opened a screen is.
        var isOver = State is { IsTargetClicked: true, IsTargetUsed: false };
        var wasOnTheWay = State.IsTargetOnTheWay;
        var hasNext = !isOver && TryAssignNextTargets(shown.TargetLocations);
        var next = CurrentGuidance;
        State.CurrentGuidance = shown;
        if (hasNext && next.TargetLocations!.Exists(target => IsGuidanceTarget(target.EntityId)))
        {
            State.MayLeadOn = false;
            State.IsTargetUsed &= !State.IsTargetClicked;
            State.IsTargetClicked = false;
        }
        else if (hasNext)
        {
            DeactivateTargetHighlights();
            State.CurrentGuidance = next;
            State.MayLeadOn = State.IsTargetClicked = State.IsTargetUsed = false;
            ChooseTargets();
            SetTargetHighlightsVisible(true);
        }
        else if (isOver || !_interactionQueueService.HasQueuedInteractions())
        {
            FinishActiveGuidance();
        }
        else
        {
            // The farmer still works on what the player has clicked, and more may be left to do afterwards.
            DeactivateTargetHighlights();
            shown.TargetLocations.Clear();
            State.IsTargetOnTheWay = wasOnTheWay;
        }
    }

    private bool TryAssignNextTargets(List<GuidanceInfo> shown)
    {
        State.IsTargetOnTheWay = false;
        if (!State.Errand!.TryAssign() || !HasGuidanceInStage())
            return false;
        if (!HasUnveiledGuidance() && !TryAssignWayThroughFog() && _interactionQueueService.HasQueuedInteractions()
            && shown.TrueForAll(static target => target.IsUnveiled))
        {
            // The farmer is just clearing the last obstacle, which will lift the fog.
            return false;
        }

        var targets = CurrentGuidance.TargetLocations!;
        var now = _timeService.GetDateTimeNow();
        // An animal that has just given its goods needs time for the next ones.
        targets.RemoveAll(target => (State.IsTargetUsed || !shown.Exists(old => old.EntityId == target.EntityId))
            && Stage.ProductionBuilding.HasGoodsInProduction(target.EntityId, now));
        targets.Sort(CurrentGuidance.Sort!);
        return targets.Count > 0;
    }

    /// <summary>
    /// Returns whether the object needs work until it is gone or finished, or turns until it shines. The first click only shows the price.
    /// </summary>
    private bool IsWorkedOn(EntityId entity) => !GuidedPlace.TryFind(_infoService, entity, out var place)
        || DirectionMarkerView.IsWorkedOn(place.Type) || ZoneKeyLookUp.HasArchetypeType(place.Type, ZoneArchetype.WorldPuzzlePieceType);
}
