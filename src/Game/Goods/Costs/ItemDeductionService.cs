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

        /// <summary>Publishes the action that pays. It is told whether diamonds stand in for missing goods.</summary>
        public required Action<bool> OnPlayerExecuteDeductionAction { get; set; }

        /// <summary>The timer that is paid for. If it has ended meanwhile, no callback is called.</summary>
        public ProcessId ProcessId { get; set; }

        /// <summary>Where the costs float up in the world; none for nowhere.</summary>
        public Transform? DeductionFeedbackPosition { get; set; }

        public Vector3 DeductionFeedbackOffset { get; set; }

        /// <summary>The button that was pressed. The question before diamonds are spent lies over it.</summary>
        public PremiumButtonView? PremiumButton { get; set; }

        public bool SkipDeductionFeedback { get; set; }

        /// <summary>For a button that shows the diamond price of what is missing already.</summary>
        public bool SkipMissingResourcesScreen { get; set; }

        /// <summary>Holds the floating costs back until it completes the activity.</summary>
        public Action<IStateChartDoActivity>? BlockFeedbackActivity { get; set; }

        public Action? OnPlayerAbortDeductionAction { get; set; }

        /// <summary>When the waiting for the player ends; the default for never.</summary>
        public DateTime TimeOut { get; set; }

        /// <summary>Whose the floating costs are.</summary>
        public EntityId EntityId { get; set; }

        /// <summary>The player wants to be led to a missing building. The abort callback follows.</summary>
        public Action? OnPlayerMissingBuildingAction { get; set; }
    }
}
