namespace Pallmere.Game.Farm;

/// <summary>The card of an object that a factory can grow.</summary>
public sealed class ResourceFactoryItemView : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public LocalizedMeshText Header = null!;
    [UiRef] public ZoneTypeImage RawResourceIcon = null!;
    [UiRef] public ZoneTypeImage OutcomeIcon = null!;
    [UiRef] public ZoneTypeImage CostTypeIcon = null!;
    [UiRef] public Label CostPriceLabel = null!;
    [UiRef] public Label ProductionTimeLabel = null!;
    [UiRef] public Button BuyButton = null!;
    [UiRef(Own = true)] public Button CardButton = null!;

    private Action<Key>? _onResourceItemClicked;

    public Key ResourceType { get; private set; }

    public void Init(ZoneRecipeConfig recipe, ResourceFactoryItemConfig item, Action<Key> onResourceItemClicked)
    {
        ResourceType = recipe.ProducedGood;
        _onResourceItemClicked = onResourceItemClicked;
        Header.Key = item.LocaKey;
        RawResourceIcon.ZoneType = ResourceType;
        OutcomeIcon.ZoneType = InfoService.GameDesign.CollectableLoot.Get(ResourceType).Loot[0].Resource;
        CostTypeIcon.ZoneType = recipe.Ingredients[0].ZoneType;
        CostPriceLabel.Text = $"{recipe.Ingredients[0].Value}";
        ProductionTimeLabel.Text = StringViewFormatter.TimeToString(recipe.ProductionTime);
    }

    protected override void OnCreated()
    {
        BuyButton.Clicked.Add(Report);
        CardButton.Clicked.Add(Report);
    }

    private void Report() => _onResourceItemClicked?.Invoke(ResourceType);
}
