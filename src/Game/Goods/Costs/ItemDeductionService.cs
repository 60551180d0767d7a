namespace Pallmere.Game.Goods;

/// <inheritdoc cref="IItemDeductionService"/>
public sealed class ItemDeductionService : BaseService, IItemDeductionService
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IMainHudService MainHudService = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ITimeProvider TimeProvider = null!;
    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [Install] public ISettingsService SettingsService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    public required UiViewType HardCurrencyShopViewType { get; init; }

    public int LogLevel { get; init; }

    public void Deduct(DeductionData deductionData) => new PayCostsStateMachine(this).Start(deductionData);

    public bool IsPayButtonInteractable(IReadOnlyList<ZoneIntData> costs) =>
        InfoService.Player.Items.CanDeduct(
            costs, useHardCurrency: false) is { HasEnough: true } or { HardCurrencyInfo.CanBeConverted: true }
        || InfoService.Stage.Production.IsMissingBuilding(costs);

    public record struct DeductionData
    {
        public required IReadOnlyList<ZoneIntData> Costs { get; set; }

        /// <summary>Publishes the action that pays. Its parameter tells whether diamonds replace missing goods.</summary>
        public required Action<bool> OnPlayerExecuteDeductionAction { get; set; }

        /// <summary>The timer for which the player pays. If it has ended meanwhile, no callback is called.</summary>
        public ProcessId ProcessId { get; set; }

        /// <summary>The place in the world where the costs float upwards, or null if they aren't shown.</summary>
        public Transform? DeductionFeedbackPosition { get; set; }

        public Vector3 DeductionFeedbackOffset { get; set; }

        /// <summary>The button that was pressed. The question before diamonds are spent covers it.</summary>
        public PremiumButtonView? PremiumButton { get; set; }

        public bool SkipDeductionFeedback { get; set; }

        /// <summary>Whether to skip the list of missing items, for buttons that already show their price in diamonds.</summary>
        public bool SkipMissingResourcesScreen { get; set; }

        /// <summary>Delays the floating costs until the activity is completed.</summary>
        public Action<IStateChartDoActivity>? BlockFeedbackActivity { get; set; }

        public Action? OnPlayerAbortDeductionAction { get; set; }

        /// <summary>The time at which the question is withdrawn. The default is never.</summary>
        public DateTime TimeOut { get; set; }

        /// <summary>The entity to which the floating costs belong.</summary>
        public EntityId EntityId { get; set; }

        /// <summary>Called when the player wants to be led to a missing building. The callback for aborting follows.</summary>
        public Action? OnPlayerMissingBuildingAction { get; set; }
    }
}
