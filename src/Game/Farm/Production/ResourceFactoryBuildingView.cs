namespace Pallmere.Game.Farm;

/// <summary>Shows what is growing in the factory, and contains the grown object.</summary>
public sealed class ResourceFactoryBuildingView : DrivenBuildingView
{
    private static readonly IStateChartEvent ProductionCompleteEvent = StateChartFactory.CreateEvent("ProductionCompleteEvent");

    private Key _itemInProduction;
    private EntityId _producedItem = EntityId.Invalid;
    private SceneObject? _resourceView;
    private bool _isProducing;

    [Install] public IWorldAssetService WorldAssetService = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public IInfoService InfoService = null!;

    public required Transform ProducedResourceTargetTransform { get; init; }

    public void SetIdle()
    {
        _producedItem = EntityId.Invalid;
        Report(IdleActivity, IdleEvent);
    }

    public void SetInProduction(Key producedItem)
    {
        _itemInProduction = producedItem;
        Report(ProductionActivity, ProductionEvent);
    }

    public void SetProductionComplete(EntityId producedItem)
    {
        _producedItem = producedItem;
        Report(IdleActivity, ProductionCompleteEvent);
    }

    protected override void SetupViewChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("InitialChoice");
        var idle = RestingState(editor, "IdleAnimation");
        var production = SteppingState(editor, "ProductionAnimation");
        var complete = RestingState(editor, "ProductionComplete");

        editor.Initial("Initial").Transition().Target(choice);
        choice.Transition().Condition(() => CurrentActivity == ProductionActivity).Target(production);
        choice.Transition().Condition(() => _producedItem.IsValid).Target(complete);
        choice.Transition().Target(idle);
        idle.Event(ProductionEvent).Target(production);
        idle.Event(ProductionCompleteEvent).Target(complete);
        production.Entry(ShowResourceInProduction);
        production.Exit(DestroyResourceView);
        production.Event(ProductionCompleteEvent).Target(complete);
        complete.Entry(ShowProducedResource);
        complete.Event(IdleEvent).Target(idle);
        // When the grown object was cleared, the next one may start to grow at once.
        complete.Event(ProductionEvent).Target(production);
        complete.Event<ParentedWorldObjectLoadedEvent>(message => message.EntityId == _producedItem).Effect(ShowProducedResource);
    }

    private void ShowResourceInProduction()
    {
        _isProducing = true;
        if (InfoService.ViewGameDesign.ResourceFactoryItems.TryGetValue(_itemInProduction, out var item))
            AssetService.LoadAssetReference<Template>(item.Prefab, OnResourceLoaded);
    }

    private void OnResourceLoaded(Template? template)
    {
        if (this.IsAlive() && _isProducing)
            _resourceView ??= template?.Instantiate(ProducedResourceTargetTransform.SceneObject);
    }

    private void DestroyResourceView()
    {
        _resourceView?.Destroy();
        _resourceView = null;
        _isProducing = false;
    }

    private void ShowProducedResource() =>
        WorldAssetService.GetWorldObject(_producedItem)?.SetParent(ProducedResourceTargetTransform.SceneObject, keepWorldPlacement: false);
}
