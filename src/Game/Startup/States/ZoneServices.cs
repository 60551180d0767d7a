namespace Pallmere.Game.Startup;

/// <summary>The services that run as long as a simulation does. They stop in the order in which they start.</summary>
public sealed class ZoneServices : ConfiguredAsset
{
    [Install] private IWorldAssetService _worldAssetService = null!;
    [Install] private IStageLoadingService _stageLoadingService = null!;
    [Install] private IRayCastService _rayCastService = null!;
    [Install] private ITooltipService _tooltipService = null!;
    [Install] private ICharacterLocationService _characterLocationService = null!;
    [Install] private IInputRestrictionService _inputRestrictionService = null!;
    [Install] private ISplatmapPatchService _splatmapPatchService = null!;
    [Install] private IMicroVegetationService _microVegetationService = null!;
    [Install] private IAiAgentUpdateService _aiAgentUpdateService = null!;
    [Install] private IGameWorldOverlayService _gameWorldOverlayService = null!;
    [Install] private IFogService _fogService = null!;
    [Install] private ICinematicService _cinematicService = null!;
    [Install] private IDialogService _dialogService = null!;
    [Install] private ICinematicCompanionService _cinematicCompanionService = null!;
    [Install] private IAnnouncementIconService _announcementIconService = null!;
    [Install] private IWeatherEffectsService _weatherEffectsService = null!;
    [Install] private IVisualEffectService _visualEffectService = null!;
    [Install] private INotificationService _notificationService = null!;
    [Install] private IPerformanceTuningService _performanceTuningService = null!;
    [Install] private IInteractionQueueService _interactionQueueService = null!;
    [Install] private IDeepLinkGuidanceService _deepLinkGuidanceService = null!;
    [Install] private IMainHudService _mainHudService = null!;
    [Install] private IMergeTwoPopupService _mergeTwoPopupService = null!;
    [Install] private IWorldObjectHighlightService _worldObjectHighlightService = null!;
    [Install] private IUIHighlightService _uiHighlightService = null!;
    [Install] private IWorldObjectSelectionService _worldObjectSelectionService = null!;
    [Install] private IEnergyBubbleService _energyBubbleService = null!;
    [Install] private IEnergyViewService _energyViewService = null!;
    [Install] private IMergeTwoEnergyViewService _mergeTwoEnergyViewService = null!;
    [Install] private IAdventureNpcService _adventureNpcService = null!;
    [Install] private IHintService _hintService = null!;
    [Install] private IProcessService _processService = null!;
    [Install] private ITimedReminderService _timedReminderService = null!;
    [Install] private IDeviceInfoServiceWrapper _deviceInfoService = null!;
    [Install] private IItemDeductionService _itemDeductionService = null!;
    [Install] private IDailyChallengeService _dailyChallengeService = null!;
    [Install] private IVisualProgressionUpgradeService _visualProgressionUpgradeService = null!;

    [Install] private IEventRankingService _eventRankingService = null!;
    [Install] private IEventContainerLoader _eventContainerLoader = null!;
    [Install] private IChestEventService _chestEventService = null!;
    [Install] private ITimedStageEventService _timedStageEventService = null!;
    [Install] private IGoldenPassEventService _goldenPassEventService = null!;
    [Install] private IMazeEventService _mazeEventService = null!;
    [Install] private ITileEventService _tileEventService = null!;
    [Install] private ITileEventOverlayService _tileEventOverlayService = null!;
    [Install] private IMarketChallengeService _marketChallengeService = null!;
    [Install] private IMultiStageEventService _multiStageEventService = null!;
    [Install] private IEventMerchantCategoryOfferService _eventMerchantCategoryOfferService = null!;
    [Install] private IEventMerchantSpotlightOfferService _eventMerchantSpotlightOfferService = null!;
    [Install] private IRiftEnergyViewService _riftEnergyViewService = null!;
    [Install] private IRiftsService _riftsService = null!;
    [Install] private IChestEncounterService _chestEncounterService = null!;
    [Install] private IVideoAdsMediatorService _videoAdsMediatorService = null!;
    [Install] private IVideoAdsService _videoAdsService = null!;
    [Install] private IVideoAdChestService _videoAdChestService = null!;
    [Install] private IRatingAppService _ratingAppService = null!;
    [Install] private IGuildChatService _guildChatService = null!;
    [Install] private IAffrontService _affrontService = null!;

    public IBaseService[] GetZoneServices() =>
    [
        _worldAssetService,
        _stageLoadingService,
        _rayCastService,
        _tooltipService,
        _characterLocationService,
        _inputRestrictionService,
        _splatmapPatchService,
        _microVegetationService,
        _aiAgentUpdateService,
        _gameWorldOverlayService,
        _fogService,
        _cinematicService,
        _dialogService,
        _cinematicCompanionService,
        _announcementIconService,
        _weatherEffectsService,
        _visualEffectService,
        _notificationService,
        _performanceTuningService,
        _interactionQueueService,
        _deepLinkGuidanceService,
        _mainHudService,
        _mergeTwoPopupService,
        _worldObjectHighlightService,
        _uiHighlightService,
        _worldObjectSelectionService,
        _energyBubbleService,
        _energyViewService,
        _mergeTwoEnergyViewService,
        _adventureNpcService,
        _hintService,
        _processService,
        _timedReminderService,
        _deviceInfoService,
        _itemDeductionService,
        _dailyChallengeService,
        _visualProgressionUpgradeService,
    ];

    /// <summary>They stand on the zone's services: they start after them and stop before them.</summary>
    public IBaseService[] GetFeatureServices() =>
    [
        _eventRankingService,
        _eventContainerLoader,
        _chestEventService,
        _timedStageEventService,
        _goldenPassEventService,
        _mazeEventService,
        _tileEventService,
        _tileEventOverlayService,
        _marketChallengeService,
        _multiStageEventService,
        _eventMerchantCategoryOfferService,
        _eventMerchantSpotlightOfferService,
        _riftEnergyViewService,
        _riftsService,
        _chestEncounterService,
        _videoAdsMediatorService,
        _videoAdsService,
        _videoAdChestService,
        _ratingAppService,
        _guildChatService,
        _affrontService,
    ];

    public void StartZoneServices()
    {
        foreach (var service in GetZoneServices().Concat(GetFeatureServices()))
            service.Start();
    }

    /// <summary>The first service that fails to stop leaves those after it running.</summary>
    public void StopZoneServices()
    {
        foreach (var service in GetFeatureServices().Concat(GetZoneServices()).Where(service => service.IsActive))
        {
            try
            {
                service.Stop();
            }
            catch (Exception exception)
            {
                throw new InvalidOperationException($"Exception when stopping service {service}", exception);
            }
        }
    }
}
