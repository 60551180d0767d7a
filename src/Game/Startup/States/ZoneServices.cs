/*
 * Starts and stops the services of a running simulation in a fixed order. ZoneServices holds two
 * lists, FarmServices and FeatureServices, and their base class ServicesInOrder turns the public
 * fields of each list into an array by reflection. The order of the declarations is therefore the
 * order of the start, and moving a field changes the behaviour of the game. A service joins the
 * sequence simply by being declared as a public field in one of the lists. The fields must be
 * filled before the services are started or stopped, because the arrays contain whatever the
 * fields hold at that moment.
 */
using System.Reflection;

namespace Pallmere.Game.Startup;

/// <summary>The services that run as long as there is a simulation. Those for features are started last and stopped first.</summary>
public sealed class ZoneServices : ConfiguredAsset
{
    private readonly ServicesInOrder _zone = new FarmServices();
    private readonly ServicesInOrder _features = new FeatureServices();

    /// <summary>
    /// The array is built anew on each call, so a caller can change it without disturbing the order
    /// used for starting and stopping.
    /// </summary>
    public IBaseService[] GetZoneServices() => _zone.ToArray();

    public IBaseService[] GetFeatureServices() => _features.ToArray();

    public void StartZoneServices()
    {
        // A service may rely on those declared above it, and one for a feature on the whole farm
        // list. The first to start is WorldAssetService, VisualProgressionUpgradeService is the
        // last of the farm, and EventRankingService follows it. An exception from Start leaves the
        // loop at once: the services before it stay started, and those after it are not started.
        foreach (var service in GetZoneServices().Concat(GetFeatureServices()))
            service.Start();
    }

    /// <summary>Stops the services. If one of them fails, those after it keep running.</summary>
    public void StopZoneServices()
    {
        // Only the two lists change places. Within each of them the services stop in the order of
        // their declaration, not in reverse: EventRankingService is first, AffrontService ends the
        // features, and then WorldAssetService is the first of the farm to stop. The filter is
        // evaluated lazily, just before each service has its turn, so one that became inactive
        // because an earlier one stopped is skipped.
        foreach (var service in GetFeatureServices().Concat(GetZoneServices()).Where(service => service.IsActive))
        {
            try
            {
                service.Stop();
            }
            catch (Exception exception)
            {
                // The wrapper says which service failed and keeps the cause as the inner
                // exception. Throwing here leaves the loop, so a failing feature also keeps the
                // whole farm list from being stopped.
                throw new InvalidOperationException($"Exception when stopping service {service}", exception);
            }
        }
    }
}

/// <summary>Services that are started in the order in which their fields are declared.</summary>
public abstract class ServicesInOrder : ConfiguredAsset
{
    /// <summary>
    /// GetType returns the concrete list, and DeclaredOnly leaves out fields inherited from the
    /// base classes. Reflection promises no order of its own, so the fields are sorted by their
    /// metadata token, which grows with the position of the declaration in the class. Every public
    /// instance field has to hold an IBaseService: another type fails at the cast, while null
    /// passes it and fails only when the service is used.
    /// </summary>
    public IBaseService[] ToArray() =>
    [
        .. GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
            .OrderBy(field => field.MetadataToken)
            .Select(field => (IBaseService)field.GetValue(this)!),
    ];
}

/// <summary>The services that a farm, its screens and its objects need.</summary>
public sealed class FarmServices : ServicesInOrder
{
    /// <summary>
    /// A new service belongs below those it needs when it starts. CinematicService, for example, is
    /// started before DialogService because its field comes first.
    /// </summary>
    [Install] public IWorldAssetService WorldAssetService = null!;
    [Install] public IStageLoadingService StageLoadingService = null!;
    [Install] public IRayCastService RayCastService = null!;
    [Install] public ITooltipService TooltipService = null!;
    [Install] public ICharacterLocationService CharacterLocationService = null!;
    [Install] public IInputRestrictionService InputRestrictionService = null!;
    [Install] public ISplatmapPatchService SplatmapPatchService = null!;
    [Install] public IMicroVegetationService MicroVegetationService = null!;
    [Install] public IAiAgentUpdateService AiAgentUpdateService = null!;
    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;
    [Install] public IFogService FogService = null!;
    [Install] public ICinematicService CinematicService = null!;
    [Install] public IDialogService DialogService = null!;
    [Install] public ICinematicCompanionService CinematicCompanionService = null!;
    [Install] public IAnnouncementIconService AnnouncementIconService = null!;
    [Install] public IWeatherEffectsService WeatherEffectsService = null!;
    [Install] public IVisualEffectService VisualEffectService = null!;
    [Install] public INotificationService NotificationService = null!;
    [Install] public IPerformanceTuningService PerformanceTuningService = null!;
    [Install] public IInteractionQueueService InteractionQueueService = null!;
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [Install] public IInterruptionService InterruptionService = null!;
    [Install] public IMainHudService MainHudService = null!;
    [Install] public IMergeTwoPopupService MergeTwoPopupService = null!;
    [Install] public IWorldObjectHighlightService WorldObjectHighlightService = null!;
    [Install] public IUIHighlightService UiHighlightService = null!;
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;
    [Install] public IEnergyBubbleService EnergyBubbleService = null!;
    [Install] public IEnergyViewService EnergyViewService = null!;
    [Install] public IMergeTwoEnergyViewService MergeTwoEnergyViewService = null!;
    [Install] public IAdventureNpcService AdventureNpcService = null!;
    [Install] public IHintService HintService = null!;
    [Install] public IProcessService ProcessService = null!;
    [Install] public ITimedReminderService TimedReminderService = null!;
    [Install] public IDeviceInfoServiceWrapper DeviceInfoService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public IDailyChallengeService DailyChallengeService = null!;
    [Install] public IVisualProgressionUpgradeService VisualProgressionUpgradeService = null!;
}

/// <summary>Services that need those of the farm, so they start after them and stop before them.</summary>
public sealed class FeatureServices : ServicesInOrder
{
    [Install] public IEventRankingService EventRankingService = null!;
    [Install] public IEventContainerLoader EventContainerLoader = null!;
    [Install] public IChestEventService ChestEventService = null!;
    [Install] public ITimedStageEventService TimedStageEventService = null!;
    [Install] public IGoldenPassEventService GoldenPassEventService = null!;
    [Install] public IMazeEventService MazeEventService = null!;
    [Install] public ITileEventService TileEventService = null!;
    [Install] public ITileEventOverlayService TileEventOverlayService = null!;
    [Install] public IMarketChallengeService MarketChallengeService = null!;
    [Install] public IMultiStageEventService MultiStageEventService = null!;
    [Install] public IEventMerchantCategoryOfferService EventMerchantCategoryOfferService = null!;
    [Install] public IEventMerchantSpotlightOfferService EventMerchantSpotlightOfferService = null!;
    [Install] public IRiftEnergyViewService RiftEnergyViewService = null!;
    [Install] public IRiftsService RiftsService = null!;
    [Install] public IChestEncounterService ChestEncounterService = null!;
    [Install] public IVideoAdsMediatorService VideoAdsMediatorService = null!;
    [Install] public IVideoAdsService VideoAdsService = null!;
    [Install] public IVideoAdChestService VideoAdChestService = null!;
    [Install] public IRatingAppService RatingAppService = null!;
    [Install] public IGuildChatService GuildChatService = null!;
    [Install] public IGuildMembershipService GuildMembershipService = null!;
    [Install] public IAffrontService AffrontService = null!;
}
