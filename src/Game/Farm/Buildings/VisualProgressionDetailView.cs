namespace Pallmere.Game.Farm;

/// <summary>
/// A card in the bubble of a landmark. It is updated when the player's goods change, and only requests a step, which the HUD then plays.
/// </summary>
public abstract class VisualProgressionDetailView : Component, IBackKeyHandler
{
    [Install] public IInfoService InfoService = null!;
    [Install] public MessageHub MessageHub = null!;
    [Install] public IVisualProgressionUpgradeService VisualProgressionUpgradeService = null!;

    protected Key BuildingType { get; private set; }

    protected IZoneVisualProgressionBuildingInfo Buildings => InfoService.Stage.VisualProgressionBuildingInfo;

    protected string NameWithLevel =>
        $"{UiLoca.NameOf(BuildingType)} {Buildings.GetLevel(BuildingType)}/{Buildings.GetMaxLevel(BuildingType)}";

    public void Set(Key buildingType)
    {
        BuildingType = buildingType;
        Refresh();
    }

    public void OnBackKey()
    {
        VisualProgressionUpgradeService.SetSelectedBuilding(Key.None);
        SceneObject.ActiveSelf = false;
    }

    protected abstract void Refresh();

    protected bool CanPay(IReadOnlyList<ZoneIntData> costs) => InfoService.Player.Items.CanDeduct(costs, useHardCurrency: false).HasEnough;

    /// <summary>Whether the reward makes other items at the workbench, which costs energy.</summary>
    protected bool IsProducer(Key reward) =>
        InfoService.GameDesign.MergeTwoProducerConfigs.Contains(reward)
            && InfoService.GameDesign.MergeTwoProducerConfigs.Get(reward).ProductionBatchAmount > 0;

    protected void Request<T>(T request)
        where T : IMessage
    {
        SceneObject.ActiveSelf = false;
        MessageHub.Publish(request);
    }

    protected override void OnEnabled() => MessageHub.Subscribe<ZoneItemAddedOrRemovedEvent>(_ => Refresh(), this);

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
    }
}
