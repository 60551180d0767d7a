/*
 * Drives two energy displays and a shop button. SetInitialData stores which displays are wanted,
 * and the later updates read that from _data. A tick then refreshes the timers until the view is
 * disabled. The exploration display also depends on an unlocked feature, and the current stage
 * decides between rift energy and normal energy; the shop button makes the same choice at the time
 * of the click.
 */
namespace Pallmere.Game.Hud;

/// <summary>
/// Shows the energy of the workbench and that of the world. If only one of them is visible, it also shows when the next point comes.
/// </summary>
public sealed class EnergyBarHudView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IEnergyViewService EnergyViewService = null!;
    [Install] public IRiftEnergyViewService RiftEnergyViewService = null!;
    [Install] public IMergeTwoEnergyViewService MergeTwoEnergyViewService = null!;

    [UiRef] public EnergyView MergeEnergyView = null!;
    [UiRef] public Button ShopButton = null!;
    public UiViewType EnergyShop = null!;
    public UiViewType RiftEnergyShop = null!;
    [UiRef] public EnergyView ExplorationEnergyView = null!;

    private UiData _data;

    /// <summary>
    /// A display that names no feature counts as unlocked.
    /// </summary>
    public bool IsExplorationEnergyUnlocked => ExplorationEnergyView.FeatureUnlock == Key.None
        || InfoService.Player.Unlocks.IsFeatureUnlocked(ExplorationEnergyView.FeatureUnlock);

    private bool IsInRift => InfoService.Player.Stage.GetStageType(InfoService.Player.Stage.CurrentStage)
        is ZoneStageType.ProceduralStage or ZoneStageType.RiftTreasureStage;

    public override void SetInitialData(IUiData? data)
    {
        // The data is required: null or another type makes this cast throw.
        _data = (UiData)data!;
        MessageHub.Subscribe<ZoneFeatureUnlockedEvent>(OnFeatureUnlocked, this);
        ShopButton.SceneObject.ActiveSelf = _data.LeadsToShop;
        MergeEnergyView.Show(_data.ShowMergeEnergy, Key.MergeTwoEnergy, MergeTwoEnergyViewService);
        ShowExplorationEnergy();
        // Sets the timers at once instead of leaving them to the next tick. The argument has no
        // effect, because the method doesn't use it.
        UpdateEnergyHud(0);
    }

    protected override void OnLoaded() =>
        ShopButton.Clicked.Add(() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(IsInRift ? RiftEnergyShop : EnergyShop)));

    protected override void OnOpeningView() =>
        TickProvider.Subscribe(UpdateEnergyHud, SubscriptionOrigin.Zone, TriggerType.OncePer200MsGameTime);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Handler and trigger must be the same as in OnOpeningView, so change them together.
        TickProvider.Unsubscribe(UpdateEnergyHud, TriggerType.OncePer200MsGameTime);
    }

    private void ShowExplorationEnergy() => ExplorationEnergyView.Show(
        _data.ShowExplorationEnergy && IsExplorationEnergyUnlocked, IsInRift ? Key.RiftEnergy : Key.Energy,
        IsInRift ? RiftEnergyViewService : EnergyViewService);

    private void UpdateEnergyHud(float delta)
    {
        // Reads the real visibility, because exploration energy may be wanted but still locked. If
        // both are wanted and the feature is locked, the merge display has the timer; after the
        // unlock both are visible, and the next update takes the timer from it.
        var showsExploration = ExplorationEnergyView.SceneObject.ActiveSelf;
        var now = TimeService.GetDateTimeNow();
        ExplorationEnergyView.UpdateEnergyTimer(showsExploration && !_data.ShowMergeEnergy, now);
        MergeEnergyView.UpdateEnergyTimer(_data.ShowMergeEnergy && !showsExploration, now);
    }

    private void OnFeatureUnlocked(ZoneFeatureUnlockedEvent unlocked)
    {
        if (unlocked.ZoneType == ExplorationEnergyView.FeatureUnlock)
            ShowExplorationEnergy();
    }

    public readonly record struct UiData(bool ShowMergeEnergy, bool ShowExplorationEnergy, bool LeadsToShop = true) : IUiData;
}
