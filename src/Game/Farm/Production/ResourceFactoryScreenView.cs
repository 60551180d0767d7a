namespace Pallmere.Game.Farm;

/// <summary>Sells trees and rocks that a factory can grow.</summary>
public sealed class ResourceFactoryScreenView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    [UiRef] public LocalizedMeshText BuildingHeadline = null!;
    [UiRef] public UiPooledItemsHandler ContentContainer = null!;

    /// <summary>The screen that opens when the player can't pay.</summary>
    public UiViewType SoftCurrencyViewType = null!;

    public Vector3 DeductionFeedbackOffset = new(0, 4, 0);

    private EntityId _buildingId;
    private Key _buildingType;

    public override void SetInitialData(IUiData? data)
    {
        _buildingId = ((EntityViewData)data!).EntityId;
        _buildingType = InfoService.Stage.ZoneType.Get(_buildingId);
        BuildingHeadline.Key = UiLoca.LocaName(_buildingType);
        ContentContainer.DespawnAll();
        foreach (var item in InfoService.ViewGameDesign.ResourceFactoryItems.Values.OrderBy(item => item.OrderIndex))
        {
            if (InfoService.GameDesign.Recipes.TryGet(item.ResourceType, _buildingType) is { } recipe)
                ContentContainer.Spawn<ResourceFactoryItemView>().Init(recipe, item, OnResourceItemViewClicked);
        }
    }

    private void OnResourceItemViewClicked(Key resourceType)
    {
        var cost = InfoService.GameDesign.Recipes.Get(resourceType, _buildingType).Ingredients[0];
        if (!InfoService.Player.Items.CanDeduct(cost, useHardCurrency: false).HasEnough)
        {
            MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(SoftCurrencyViewType));
            return;
        }

        ItemDeductionService.Deduct(new()
        {
            Costs = [cost],
            DeductionFeedbackPosition = GameWorldReferenceService.GetWorldReference(_buildingId).Transform,
            DeductionFeedbackOffset = DeductionFeedbackOffset,
            OnPlayerExecuteDeductionAction = _ =>
            {
                MessageHub.Publish(new ZoneResourceFactoryStartAction { Id = _buildingId, ResourceType = resourceType });
                CloseView();
            },
        });
    }
}
