/*
 * Reports how far a player gets, from single loading steps to quests and the end of the content,
 * through an attribution manager of its own. StartService runs the setup, so loading steps are
 * heard before the other managers exist. As this manager isn't in the shared list, enabling or
 * clearing that list doesn't reach it. Most facts carry a context that is read when the message
 * arrives.
 */
using System.Globalization;

namespace Pallmere.Game.Diagnostics;

// This part sends thirteen facts directly to the attribution service.
public sealed partial class TrackingService
{
    /// <summary>
    /// Name of the stored flag: 1 means that the fact was sent. StartService copies it into the
    /// state, so it outlasts a restart of the app.
    /// </summary>
    public const string HasTracked1hActionKey = "HasTracked1hAction";

    /// <summary>
    /// Compared for equality, so the end of the content is reported on reaching exactly this level
    /// and not on later ones.
    /// </summary>
    private const int LastLevelOfContent = 15;

    /// <summary>
    /// The texts must equal the descriptions in the loading events, including upper and lower case.
    /// If a step is renamed there but not here, its report silently stops.
    /// </summary>
    private static readonly HashSet<string> LoadingStepsWhitelist =
    [
        "MainInstaller Loading", "BaseStateChartDependencies loading", "Dependencies Injection", "Main StateMachine start",
        "Notification permission dialog", "Loading Screen Ui preloading", "Network Statemachine startup", "Enum initialization",
        "Game Design initialization", "ZoneSimulation creation", "LoadStagePrefabs", "LoadWorldObjects", "Stage object loading",
    ];

    private string CurrentStageName => GameIdMeta.GetNameOnly(InfoService.Player.Stage.CurrentStage);

    private void SetupM2eRetentionTestTracking()
    {
        // Stored in the state too, because TrackFirstHour needs the same manager outside this
        // method.
        var attribution = State.AttributionSdkManager = new AttributionSdkManager(State.Journal, Attribution);
        ListenOnce<ReadyToPlayEvent>(_ => attribution.TrackReadyToPlay(GetQyvContext()));
        Listen<TechFunnelLoadingProcessEvent>(e =>
        {
            if (LoadingStepsWhitelist.Contains(e.Description))
                attribution.TrackLoadingProcess(e.ToPayload());
        });
        Listen<CheckpointCompletedEvent>(e =>
        {
            if (e.CausesTrackingEvent)
                attribution.TrackTutorialStep(e.TrackingEventName, GetQyvContext());
        });
        Listen<ZoneProgressionBuildingLevelIncreasedEvent>(
            e => attribution.TrackBuildingUpgrade(e.BuildingType, e.BuildingLevel, GetQyvContext()));
        Listen<MergeTwoTaskDelivered>(_ => attribution.TrackOrderComplete(GetQyvContext()));
        // Sends the new value and the signed change: a drop from 40 to 35 is reported as 35 and
        // -5.
        Listen<ZoneEnergyChangedEvent>(e => attribution.TrackEnergyChange(
            e.NewEnergyValue, e.NewEnergyValue - e.PreviousEnergyValue, $"{e.EnergyType}", CurrentStageName, GetQyvContext()));
        Listen<MergeTwoBoardItemMerged>(e => attribution.TrackItemMerged($"{e.OldItemType}", GetQyvContext()));
        Listen<ZoneQuestCompletedEvent>(e => attribution.TrackQuestCompleted(e.QuestId.Key, CurrentStageName, GetQyvContext()));
        Listen<ZoneStageMilestoneQuestGoalsCompletedEvent>(
            e => attribution.TrackStageMilestoneStarGained(GameIdMeta.GetNameOnly(e.StageId), e.QuestId.Key, GetQyvContext()));
        Listen<LowEnergyOfferPopupOpenedEvent>(e => attribution.TrackOutOfEnergy($"{e.EnergyType}", e.Price, GetQyvContext()));
        Listen<CharacterLevelUpOpenEvent>(e =>
        {
            if (e.Level == LastLevelOfContent)
                attribution.TrackEndOfContent(GetQyvContext());
        });
        // The message says whether the sound is muted, the report whether it is on, hence the
        // negation.
        Listen<SoundEffectsSettingChangedEvent>(e => attribution.TrackSoundChange(!e.AreSoundEffectsMutedNow, GetQyvContext()));
        Listen<ExecutedZoneActionEvent>(_ => TrackFirstHour());
    }

    private void TrackFirstHour()
    {
        // The creation time lies in the past, so the difference is negative and Duration makes it
        // positive. For a character created at 10:00, an action at 11:00 sends nothing, while one
        // at 11:01 does. The flag is tested first, which keeps later actions cheap.
        if (State.HasTracked1hAction || (InfoService.Player.CharacterState.CreationTime - Now).Duration() <= TimeSpan.FromHours(1))
            return;
        // The flags are set after sending. If sending throws, they stay unset and the next action
        // tries again.
        State.AttributionSdkManager.TrackQyv1hRetention();
        Preferences.SetInt(HasTracked1hActionKey, 1);
        State.HasTracked1hAction = true;
    }

    /// <summary>
    /// Values are sent as text. The frame rate is empty while performance tuning is inactive,
    /// because its last sample is only requested from an active service. The time is the moment of
    /// the call.
    /// </summary>
    private Dictionary<string, object?> GetQyvContext() => TrackingUtils.Map(
        ("player_level", $"{InfoService.Player.LevelXp.Level}"),
        ("frame_rate", PerformanceTuningService.IsActive ? $"{PerformanceTuningService.GetLastSampledFpsEvent().AverageFps}" : ""),
        ("game_created_at", Now.ToString(CultureInfo.InvariantCulture)),
        ("premium_points", $"{InfoService.Player.HardCurrency.GetAmount()}"));
}
