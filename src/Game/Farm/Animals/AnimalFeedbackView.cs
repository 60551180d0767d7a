namespace Pallmere.Game.Farm;

using static ZoneAnimalInfo;

/// <summary>The bubble over an animal. It shows its goods, the feed that it needs, its gift, or that it sleeps.</summary>
public sealed class AnimalFeedbackView : GameWorldOverlayItemView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public SceneObject CollectGroup = null!;
    [UiRef] public SceneObject IdleGroup = null!;
    [UiRef] public SceneObject NoFoodGroup = null!;
    [UiRef] public SceneObject GiftGroup = null!;
    [UiRef] public ZoneTypeImage[] CollectIconImages = [];
    [UiRef] public ZoneTypeImage FeedTypeImage = null!;
    [UiRef] public UiDynamicReferenceComponent UiDynamicReferenceComponent = null!;

    public override void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData)
    {
        UpdateView();
        // The bubble isn't created again when the animal's state changes, so it listens for changes.
        MessageHub.Subscribe<AnimalProcessFinishedEvent>(message => UpdateFor(message.EntityId), this);
        MessageHub.Subscribe<ZoneAnimalCollectedEvent>(message => UpdateFor(message.Animal), this);
        MessageHub.Subscribe<ZoneAnimalExhaustedEvent>(_ => UpdateView(), this);
        MessageHub.Subscribe<ZoneFeedDistributedEvent>(_ => UpdateView(), this);
    }

    private void UpdateFor(EntityId animal)
    {
        if (animal == EntityId)
            UpdateView();
    }

    private void UpdateView()
    {
        var animal = InfoService.Stage.Animal.GetInfo(EntityId, TimeService.GetDateTimeNow());
        CollectGroup.ActiveSelf = animal.State == AnimalState.Collectable;
        NoFoodGroup.ActiveSelf = animal.State == AnimalState.NoFeed;
        GiftGroup.ActiveSelf = animal.State == AnimalState.GiftReady;
        IdleGroup.ActiveSelf = animal.State == AnimalState.Sleeping;
        if (animal.State == AnimalState.NoFeed)
            FeedTypeImage.ZoneType = animal.FeedType;
        else if (animal.State == AnimalState.Collectable)
            ShowGoods(animal);
    }

    private void ShowGoods(ZoneAnimalInfo animal)
    {
        // A boost can double the number of goods. This isn't logged as an error, because that would end the game.
        if (animal.FinishedProductionAmount > CollectIconImages.Length)
        {
            CoreLogger.Warning(
                $"The animal's bubble has {CollectIconImages.Length} icons, and {animal.FinishedProductionAmount} are needed.");
        }
        foreach (var (index, icon) in CollectIconImages.Index())
        {
            icon.SceneObject.ActiveSelf = index < animal.FinishedProductionAmount;
            icon.ZoneType = animal.ProductionType;
        }

        UiDynamicReferenceComponent.Reference = new UiReferenceKey(animal.AnimalType, EntityReference.Invalid, animal.ProductionType);
    }
}
