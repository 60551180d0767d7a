namespace Pallmere.Game.MergeBoard;

/// <summary>Opens the popups of the merge board through the HUD, including the one that appears as soon as an energy has run out.</summary>
public interface IMergeTwoPopupService : IBaseService
{
    void OpenInventoryPopup(MergeTwoInventoryView.InventoryViewUiData data);
    void OpenMergeTwoDailyChallengePopup();

    /// <summary>Opens the popup about an item's chain. It does nothing for an item that can't produce, give or become anything.</summary>
    void OpenMergeChainInfoPopup(Key itemType);
    void OpenShopPopup();

    /// <summary>Opens the popup about an energy that has run out. It does nothing if the shop doesn't sell that energy.</summary>
    void OpenOutOfEnergyPopup(Key energyType);
}

/// <inheritdoc cref="IMergeTwoPopupService"/>
public sealed class MergeTwoPopupService : BaseService, IMergeTwoPopupService
{
    [Install] private IInfoService _infoService = null!;
    [Install] private IMessageHubService _messageHub = null!;

    public required StageStateUiViewTypes Views { get; init; }

    public void OpenInventoryPopup(MergeTwoInventoryView.InventoryViewUiData data) => Open(Views.InventoryPopupViewType, data);

    public void OpenMergeTwoDailyChallengePopup() => Open(Views.DailyChallengePopupViewType, null);

    public void OpenMergeChainInfoPopup(Key itemType)
    {
        if (ChainInfoOf(itemType) is { } popup)
            Open(popup, new MergeTwoChainInfoUiData(itemType));
    }

    public void OpenShopPopup() => Open(Views.ShopPopupViewType, null);

    public void OpenOutOfEnergyPopup(Key energyType)
    {
        if (MergeTwoOutOfEnergyView.FindOffer(_infoService.GameDesign.MergeTwoShopConfig, energyType) != null)
            Open(Views.OutOfEnergyPopupViewType, new MergeTwoOutOfEnergyView.UiData(energyType));
    }

    protected override void StartService() =>
        _messageHub.Subscribe<ZoneEnergyIsZeroEvent>(empty => OpenOutOfEnergyPopup(empty.EnergyType), this);

    protected override void StopService() => _messageHub.UnsubscribeAll(this);

    private UiViewType? ChainInfoOf(Key itemType)
    {
        var design = _infoService.GameDesign;
        if (design.MergeTwoProducerConfigs.TryGet(itemType) is { Production.Entries.Count: > 0 })
            return Views.ChainInfoProducerPopupViewType;
        if (design.MergeTwoCollectableConfigs.Contains(itemType))
            return Views.ChainInfoCollectablePopupViewType;
        var isInChain = design.MergeTwoCombinationConfigs.Contains(itemType)
            || _infoService.Player.MergeTwoInfo.GetMergeChain(itemType).Count > 0;
        return isInChain ? Views.ChainInfoItemPopupViewType : null;
    }

    private void Open(UiViewType popup, IUiData? data) => _messageHub.Publish(new UiHudStateEvents.OpenUiCommand(popup, data));
}
