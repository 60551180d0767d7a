namespace Pallmere.Game.Events;

/// <summary>
/// The state of the pass as its screen shows it. It stays behind the simulation, so that the tabs can animate what has happened since.
/// </summary>
public sealed class GoldenPassViewModel
{
    private readonly List<ZoneGoldenPassTaskInfo> _dailyTasks = new(4);
    private readonly List<ZoneGoldenPassTaskInfo> _ongoingTasks = new(8);
    private readonly IInfoService _infoService;
    private readonly IShopZoneService _shopZoneService;

    public GoldenPassViewModel(IInfoService infoService, IShopZoneService shopZoneService)
    {
        _infoService = infoService;
        _shopZoneService = shopZoneService;
        Update();
    }

    public EntityId EventId { get; private set; }

    /// <summary>The points since the last column that is shown as reached.</summary>
    public int CurrentProgressPointsOfMilestone { get; set; }

    public int OverallProgressPoints { get; set; }

    public Key EventProgressType { get; private set; }

    /// <summary>The points between that column and the next, or 0 after the last one.</summary>
    public int RequiredProgressForNextMileStone { get; private set; }

    public int LastUnlockedRewardColumnIndex { get; private set; } = -1;

    public bool WasUserLastTimeOnRewardsTab { get; set; }

    public bool IsEnergyPassPendingPurchase { get; private set; }

    public bool IsEnergyPassUnlocked { get; private set; }

    public bool IsGoldenPassPendingPurchase { get; private set; }

    public bool IsGoldenPassUnlocked { get; private set; }

    public IReadOnlyList<ZoneGoldenPassTaskInfo> DailyTasks => _dailyTasks;

    public IReadOnlyList<ZoneGoldenPassTaskInfo> OngoingTasks => _ongoingTasks;

    public bool HasPlayerReachedLastReward => RequiredProgressForNextMileStone == 0;

    private IZoneGoldenPassEventInfo Pass => _infoService.Player.GoldenPassEvents;

    public void Update()
    {
        EventId = Pass.GetActiveEventId();
        EventProgressType = Pass.GetActiveEventProgressType();
        UpdatePassUnlocks();
        UpdateProgress();
        UpdateTasks();
    }

    public void UpdatePassUnlocks()
    {
        IsEnergyPassPendingPurchase = IsPending(ZoneGoldenPassEventLogic.IsEnergyPassShopOffer);
        IsEnergyPassUnlocked = Pass.IsEnergyPassUnlocked();
        IsGoldenPassPendingPurchase = IsPending(ZoneGoldenPassEventLogic.IsGoldenPassShopOffer);
        IsGoldenPassUnlocked = Pass.IsGoldenPassUnlocked();

        bool IsPending(Predicate<string> isOffer) =>
            _shopZoneService.IsActive && _shopZoneService.HasWaitingOfferZoneConfirmations(isOffer);
    }

    public void UpdateProgress()
    {
        LastUnlockedRewardColumnIndex = Pass.GetLastRewardIndex();
        OverallProgressPoints = Pass.GetActiveEventProgress();
        var (from, to) = Pass.GetStepAfter(LastUnlockedRewardColumnIndex);
        CurrentProgressPointsOfMilestone = OverallProgressPoints - from;
        RequiredProgressForNextMileStone = to - from;
    }

    /// <summary>
    /// Advances the shown progress by one column. The required points stay those of the column just passed until
    /// <see cref="UpdateProgress"/> is called.
    /// </summary>
    public void AdvanceCurrentRewardMilestone()
    {
        if (Pass.GetLastUnlockedReward() is not { } last || last.RewardIndex == LastUnlockedRewardColumnIndex)
            return;
        var (from, to) = Pass.GetStepAfter(LastUnlockedRewardColumnIndex);
        RequiredProgressForNextMileStone = to - from;
        if (Pass.IsRewardIndexValid(LastUnlockedRewardColumnIndex + 1))
            LastUnlockedRewardColumnIndex++;
        CurrentProgressPointsOfMilestone = Math.Clamp(Pass.GetActiveEventProgress() - from, 0, to);
    }

    public float GetCurrentMilestoneProgress() =>
        HasPlayerReachedLastReward ? 1 : Math.Clamp((float)CurrentProgressPointsOfMilestone / RequiredProgressForNextMileStone, 0, 1);

    public void UpdateTasks()
    {
        _dailyTasks.Clear();
        _dailyTasks.AddRange(Pass.GetCurrentDailyTasks());
        UpdateOngoingTasks();
    }

    public void UpdateOngoingTasks()
    {
        _ongoingTasks.Clear();
        _ongoingTasks.AddRange(Pass.GetCurrentOngoingTasks());
    }

    /// <summary>Sorts the tasks, the most advanced first. A task whose slot has another one in the simulation counts as complete.</summary>
    public void SortOngoingTasksByProgress()
    {
        var current = Pass.GetCurrentOngoingTasks();
        _ongoingTasks.Sort((x, y) => ShareOf(y).CompareTo(ShareOf(x)));

        float ShareOf(ZoneGoldenPassTaskInfo task) =>
            current.ElementAtOrDefault(task.StableIndex) is var inSlot && inSlot.TaskId == task.TaskId ? inSlot.GetShareDone() : 1;
    }
}
