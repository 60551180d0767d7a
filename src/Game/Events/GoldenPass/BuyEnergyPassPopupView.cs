/*
 * Fills the popup that sells the energy pass. After the base class has taken the offer data,
 * SetInitialData writes the total energy of the lane into two texts and then shows one of two
 * reward panels, depending on whether the event has an energy boost.
 */
using static Modules.ZoneSimulation.Config.ZoneGoldenPassPassType;

namespace Pallmere.Game.Events;

public sealed class BuyEnergyPassPopupView() : BaseBuyPassPopupView(EnergyPass)
{
    [UiRef] public Label TotalEnergyText = null!;
    [UiRef] public LocalizedMeshText Subheadline = null!;
    [UiRef] public SceneObject RewardPanel = null!;
    [UiRef] public SceneObject RewardBoosterPanel = null!;
    [UiRef] public RewardImageWithTooltip EnergyBoostRegen = null!;
    [UiRef] public RewardImageWithTooltip EnergyBoostCap = null!;
    [UiRef] public RewardImageWithTooltip EnergyBoostGeneral = null!;

    public override void SetInitialData(IUiData? data)
    {
        base.SetInitialData(data);
        TotalEnergyText.Text = StringViewFormatter.IntToStringSeparator(Pass.GetRewardItemCount(EnergyPass, Key.Energy));
        // The formatted text is reused, so both places show the same number with the same
        // separators.
        Subheadline.SetParameters(TotalEnergyText.Text);

        var hasBoost = Pass.HasActiveEventAndEnergyBoost();
        RewardPanel.ActiveSelf = !hasBoost;
        RewardBoosterPanel.ActiveSelf = hasBoost;
        // The three icons lie behind the boost, so without it they are left as they are.
        if (!hasBoost)
            return;
        EnergyBoostCap.SetZoneType(Key.EnergyPassRewardIncreaseStorageCap);
        EnergyBoostRegen.SetZoneType(Key.EnergyPassRewardReduceRegenTime);
        EnergyBoostGeneral.SetZoneType(Key.EnergyPassRewardsIcon);
    }
}
