namespace Pallmere.Game.MergeBoard;

/// <summary>Asks the HUD for the popups of the merge board, and for the one about energy as soon as any has run out.</summary>
public interface IMergeTwoPopupService : IBaseService
{
    void OpenInventoryPopup(MergeTwoInventoryView.InventoryViewUiData data);
    void OpenMergeTwoDailyChallengePopup();

    /// <summary>Nothing opens for an item that produces, gives and becomes nothing.</summary>
    void OpenMergeChainInfoPopup(Key itemType);
    void OpenShopPopup();

    /// <summary>Nothing opens for an energy that the shop doesn't sell.</summary>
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
