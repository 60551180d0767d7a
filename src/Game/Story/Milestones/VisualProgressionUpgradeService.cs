/*
 * Runs the scenes in which a landmark is unlocked or upgraded, and brings home pieces found on
 * other stages. Play starts the Scene coroutine if the landmark stands in the world, and otherwise
 * applies the step at once. The step, Unlock or Upgrade, is passed in as a delegate and publishes
 * its actions midway through the scene. The state holds the selected landmark and the input block,
 * which must be released however a scene ends. Apart from the scenes, stage and quest events start
 * a search for pieces whose last step still has to be scheduled.
 */
namespace Pallmere.Game.Story;

/// <summary>The assets for the scene of a landmark's step.</summary>
public sealed class VisualProgressionAssets : ConfiguredAsset
{
    public required VisualEffectDefinition UpgradeBuildingEffect { get; init; }

    /// <summary>The effect that ends the scene.</summary>
    public required VisualEffectDefinition UpgradeBuildingEffectShort { get; init; }

    public required AudioContainer SpawnCostSound { get; init; }

    public required AudioContainer SpawnRewardSound { get; init; }

    public required AudioContainer UnlockBuildingSound { get; init; }
}

/// <inheritdoc cref="IVisualProgressionUpgradeService"/>
public sealed class VisualProgressionUpgradeService
    : BaseService<VisualProgressionUpgradeService.ServiceState>, IVisualProgressionUpgradeService
{
    private const float CameraSeconds = 1;
    private const float UpgradeFlyingResourceDuration = 1.5f;
    /// <summary>
    /// The first effect starts this long before the step is applied, so that it is already visible
    /// when the landmark changes.
    /// </summary>
    private const float EffectLead = 0.5f;

    /// <summary>The time in which nothing covers the new part, so that the player can see it.</summary>
    private const float LookSeconds = 1.5f;
    private const float EffectScale = 2;
    private const float ShakeFeedbackTime = 0.75f;
    private const int MostFlyingOfEachCost = 5;

    private static readonly Vector3 ShakeForce = new(0, 0.25f, 0);

    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IAudioService AudioService = null!;
    [Install] public IUiReferenceService UiReferenceService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IInputRestrictionService InputRestrictionService = null!;
    [Install] public ICoroutineService CoroutineService = null!;
    [Install] public ITickProvider TickProvider = null!;

    public sealed class ServiceState : IServiceData
    {
        /// <summary>
        /// Set by clicks on landmarks, by the detail view and by the steps. A click on the game
        /// world, a stage switch or the end of construction resets it to Key.None.
        /// </summary>
        public Key SelectedBuilding { get; set; }

        /// <summary>
        /// True from the start of a scene until UnblockInput. The scene also reads it to notice
        /// that the service was stopped.
        /// </summary>
        public bool IsBlockingInput { get; set; }
    }

    public VisualProgressionAssets Assets { get; set; } = null!;

    /// <summary>The point is behind the landmark, which leaves space for the card above it.</summary>
    public Vector3 CameraMoveOffset { get; } = new(4.9f, 0, 7);

    /// <summary>
    /// The distance of the camera. The card shrinks with the landmark, and in an upright window it only then fits between the buttons at
    /// the sides.
    /// </summary>
    private static float CameraTargetZoom => Window.Size.X < Window.Size.Y ? 52 : 38;

    private IZoneVisualProgressionBuildingInfo Buildings => InfoService.Stage.VisualProgressionBuildingInfo;

    private IZoneStageMilestonesInfo Milestones => InfoService.Stage.StageMilestones;

    public Key GetSelectedBuilding() => State.SelectedBuilding;

    public void SetSelectedBuilding(Key buildingType) => State.SelectedBuilding = buildingType;

    public void MoveCameraToBuilding(Key buildingType)
    {
        if (FindBuilding(buildingType) is not { } building || GameWorldReferenceService.GameCamera is not { } camera)
            return;

        camera.MoveCameraTarget(building.Transform.Position + CameraMoveOffset, CameraSeconds, Eases.OutQuad);
        camera.ZoomCamera(CameraTargetZoom, CameraSeconds, Eases.OutQuad);
    }

    /// <summary>
    /// The rewards are read now, before the step can change what the landmark offers; the step
    /// itself runs later in the scene.
    /// </summary>
    public void PlayBuildingUnlockAnimation(Key buildingType) => Play(buildingType, Buildings.GetUnlockRewards(buildingType), Unlock);

    public void PlayBuildingUpgradeAnimation(Key buildingType) => Play(buildingType, Buildings.GetUpgradeRewards(buildingType), Upgrade);

    /// <summary>
    /// Schedules the landmark's step if none is pending, then claims its quest if that is
    /// claimable. Both parts check the current state first, so the reward screen and the search for
    /// forgotten pieces can both call it for one landmark.
    /// </summary>
    public void BringPieceHome(Key buildingType)
    {
        // Callers delay this call, so the service may have stopped in the meantime.
        if (!IsActive)
            return;
        if (Buildings.IsUnderConstruction(buildingType) && !Buildings.HasPendingUpgradeStep(buildingType))
            MessageHub.Publish(new ZoneScheduleVisualProgressionBuildingStepAction { Id = buildingType });
        var quest = Buildings.GetExplorationQuestRequirement(buildingType);
        // The claim comes last because IsPieceFound looks for a claimable quest: once it is
        // claimed, the search no longer finds this landmark.
        if (Milestones.IsQuestClaimable(quest))
            MessageHub.Publish(new ZoneStageMilestoneClaimPointAction { QuestId = quest });
    }

    protected override void StartService()
    {
        // Delayed, so that the search doesn't run inside the handling of the event.
        MessageHub.Subscribe<StageActivatedEvent>(_ => TickProvider.TriggerDelayed(BringForgottenPiecesHome), this);
        MessageHub.Subscribe<ZoneQuestCompletedEvent>(_ => TickProvider.TriggerDelayed(BringForgottenPiecesHome), this);
        MessageHub.Subscribe<ClickedOnWorldObjectEvent>(OnClickedOnWorldObject, this);
        MessageHub.Subscribe<VisualProgressionBubbleView.SwitchedDetailViewEvent>(message => SetSelectedBuilding(message.Building), this);
        MessageHub.Subscribe<ClickedOnGameWorldEvent>(_ => SetSelectedBuilding(Key.None), this);
        MessageHub.Subscribe<ZoneStageSwitchedEvent>(_ => SetSelectedBuilding(Key.None), this);
    }

    protected override void StopService()
    {
        MessageHub.UnsubscribeAll(this);
        // A scene may be running. This releases its input block, and the cleared flag makes the
        // coroutine end at its next IsOver check.
        UnblockInput(State);
    }

    private void OnClickedOnWorldObject(ClickedOnWorldObjectEvent click)
    {
        // Objects without a zone type or of another archetype leave the selection as it is.
        if (InfoService.Stage.ZoneType.TryGet(click.ReferenceId, out var type)
            && ZoneKeyLookUp.HasArchetypeType(type, ZoneArchetype.ProgressionBuilding))
        {
            SetSelectedBuilding(type);
        }
    }

    /// <summary>
    /// Schedules the last step of landmarks whose piece was found without the reward screen. This happens if the player goes home first and
    /// hands in the stage's last quest there, and the story may be waiting for the piece.
    /// </summary>
    private void BringForgottenPiecesHome()
    {
        if (!IsActive || InfoService.Player.Stage.CurrentStage != EntityIdConstants.HomeStage)
            return;
        // ToList completes the search first, since BringPieceHome publishes actions that change
        // the state IsPieceFound reads.
        foreach (var landmark in InfoService.GameDesign.ConstructionLevelsWithStepsConfig.Where(IsPieceFound).ToList())
            BringPieceHome(landmark.ZoneType);
    }

    /// <summary>
    /// A piece counts as found when its quest is a claimable milestone of the landmark's stage and
    /// no quest shown on that stage has all its conditions met. While there is such a quest, the
    /// player still has something to hand in, so the landmark is left for a later search.
    /// </summary>
    private bool IsPieceFound(ZoneConstructionLevelsWithStepsConfig landmark)
    {
        var stage = landmark.ExplorationStageId;
        var quest = landmark.ExplorationStageRequiredQuest;
        var quests = InfoService.Player.QuestsInfo;
        return Milestones.GetAllQuests(stage).Any(found => found.QuestId == quest) && Milestones.IsQuestClaimable(quest)
            && !quests.GetShownQuestsOn(stage).Exists(quests.AreAllConditionsMet);
    }

    /// <summary>
    /// Searches only the home stage, and returns null if the landmark has no object in the world at
    /// the moment.
    /// </summary>
    private WorldObjectComponent? FindBuilding(Key buildingType) =>
        GameWorldReferenceService.TryGetWorldReference(
            InfoService.Stage.EntityQuery.GetFirst(Has.ZoneTypeState, EntityIdConstants.HomeStage, buildingType), out var building)
            ? building
            : null;

    private void Play(Key buildingType, List<ZoneIntData> rewards, Action<Key> step)
    {
        if (FindBuilding(buildingType) is { } building)
        {
            CoroutineService.StartCoroutine(Scene(building, rewards, step));
            return;
        }

        // The HUD is only now entering the state in which it waits for the end.
        step(buildingType);
        MessageHub.PublishDeferred(new FinishedBuildingUpgradeAnimationEvent());
    }

    /// <summary>
    /// The costs fly from the start, the effect begins after 1 second, the step is applied at 1.5
    /// and the short effect follows at 3. Input is released right after the step, or at 4.5 seconds
    /// if a dialog is pending.
    /// </summary>
    private IEnumerator Scene(WorldObjectComponent building, List<ZoneIntData> rewards, Action<Key> step)
    {
        // Kept in a local, so that the whole scene works on the object in which it set the flag,
        // whatever State returns later.
        var state = State;
        var type = building.ZoneType;
        var place = building.Transform.Position;
        var targets = building.SceneObject.Components.OfType<BrellowResourceWorldDropTarget>().ToList();
        state.IsBlockingInput = true;
        InputRestrictionService.BlockAllInput();
        MoveCameraToBuilding(type);
        yield return null;
        // Checked after each wait before the step, because the landmark can disappear or the
        // service can stop in between.
        if (IsOver())
            yield break;

        AudioService.PlayAudio(Assets.SpawnCostSound, 0, AudioChannel.HighPriority);
        // The targets are enabled only for the flight of the costs, and disabled again before the
        // rewards appear.
        targets.ForEach(static target => target.Enabled = true);
        FlyingResourceUtilities.SpawnAtUiReference(
            Buildings.GetNextStepCost(type), Key.UiSoftCurrencyBarImage, 1, MessageHub, UiReferenceService, MostFlyingOfEachCost);
        yield return new WaitForSeconds(UpgradeFlyingResourceDuration - EffectLead);
        if (IsOver())
            yield break;

        ShowEffect(Assets.UpgradeBuildingEffect, building, height: 2);
        yield return new WaitForSeconds(EffectLead);
        if (IsOver())
            yield break;

        targets.ForEach(static target => target.Enabled = false);
        AudioService.PlayAudio(Assets.SpawnRewardSound, 0, AudioChannel.HighPriority);
        FlyingResourceUtilities.SpawnAtWorldPosition(
            rewards, place + VectorMaths.Up, GameWorldReferenceService.GameCamera!.Camera, 1, MessageHub, int.MaxValue);
        // The scene doesn't abort after this point, as the actions are published. A landmark that
        // disappears later only loses the closing effect.
        step(type);
        // Read after the step, which can itself remove a dialog through SkipRemarkWithinLevel. If
        // one is pending, Finish waits until the player has seen the new part.
        var hasDialog = InfoService.Player.Dialog.HasPendingDialog();
        if (!hasDialog)
            Finish();

        // Completes running tweens first, so that the punch starts from the final scale and not
        // from a half-finished one.
        Tween.KillAll(building.SceneObject, complete: true);
        building.Transform.PunchScale(ShakeForce, ShakeFeedbackTime, 10, 1).Play();
        yield return new WaitForSeconds(UpgradeFlyingResourceDuration);
        if (building.IsAlive())
        {
            ShowEffect(Assets.UpgradeBuildingEffectShort, building, height: 1);
            AudioService.PlayAudio(Assets.UnlockBuildingSound, 0, AudioChannel.HighPriority);
        }

        if (!hasDialog)
            yield break;
        yield return new WaitForSeconds(LookSeconds);
        // If the service stopped during the wait, StopService has already released the input.
        if (IsActive)
            Finish();

        // The HUD accepts no clicks until this is called.
        void Finish()
        {
            UnblockInput(state);
            MessageHub.Publish(new FinishedBuildingUpgradeAnimationEvent());
        }

        // Returns whether the stage was removed during the scene because the game restarted. Nothing has been paid in that case.
        bool IsOver()
        {
            // A missing landmark releases the block here, while a stopped service has already
            // cleared the flag. Either way the flag is false afterwards and the scene ends.
            if (!building.IsAlive())
                UnblockInput(state);

            return !state.IsBlockingInput;
        }
    }

    private void UnblockInput(ServiceState state)
    {
        // The flag limits this to one release per block, so repeated calls do nothing. It is
        // cleared even if the restriction service is no longer active.
        if (state.IsBlockingInput && InputRestrictionService.IsActive)
            InputRestrictionService.UnblockAllInput();

        state.IsBlockingInput = false;
    }

    private void ShowEffect(VisualEffectDefinition effect, WorldObjectComponent building, float height) =>
        MessageHub.Publish(effect.On(building.Transform) with { PositionOffset = VectorMaths.Up * height, LocalScale = EffectScale });

    private void Unlock(Key buildingType)
    {
        SetSelectedBuilding(buildingType);
        MessageHub.Publish(new ZoneUnlockVisualProgressionBuildingAction { Id = buildingType });
    }

    private void Upgrade(Key buildingType)
    {
        SetSelectedBuilding(buildingType);
        // A step may already be pending, for example the last one scheduled by BringPieceHome; a
        // second one must not be added.
        if (!Buildings.HasPendingUpgradeStep(buildingType))
            MessageHub.Publish(new ZoneScheduleVisualProgressionBuildingStepAction { Id = buildingType });

        MessageHub.Publish(new ZoneHandleNextScheduledProgressionBuildingStepAction());
        SkipRemarkWithinLevel(buildingType);
        // Once construction has ended there is no further step to offer, so the selection is
        // dropped. Otherwise the landmark stays selected.
        if (!Buildings.IsUnderConstruction(buildingType))
            SetSelectedBuilding(Key.None);
    }

    /// <summary>
    /// Skips the keeper's remark, unless the landmark has reached a new level. Otherwise the same remark would be repeated after every
    /// step.
    /// </summary>
    private void SkipRemarkWithinLevel(Key buildingType)
    {
        // Step progress above 0 means that the current level is partly built: at 2 the remark is
        // removed, while at 0 a new level has just begun and it stays. It also stays when
        // construction has ended.
        if (Buildings.IsUnderConstruction(buildingType) && Buildings.GetStepProgress(buildingType) is (> 0, _)
            && Buildings.TryGet(buildingType, out var landmark))
        {
            MessageHub.Publish(new ZoneRemoveDialogAction { Id = landmark.Id });
        }
    }
}
