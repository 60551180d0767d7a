/*
 * Looks up the rift slot by the tooltip's reference and derives the name and main find from its
 * theme, and the lower point bound from its balancing.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows a rift's theme, its most frequent finds, and the points that it can bring. The reference is the rift's slot.</summary>
public sealed class RiftThemeTooltipView : GameTooltipView
{
    [UiRef] public LocalizedMeshText RiftThemeName = null!;
    [UiRef] public LocalizedMeshText PrimaryResourceName = null!;
    [UiRef] public ZoneTypeImage PrimaryResourceIcon = null!;
    [UiRef] public Label ExpectedRiftPointsText = null!;

    protected override void Fill()
    {
        var design = InfoService.GameDesign;
        // A null slot list is treated as empty.
        var slot = (Player.RiftInfo.GetAvailableRiftSlots() ?? []).FirstOrDefault(slot => slot.RiftSlotId == TooltipData.ReferenceId);
        RiftThemeName.Key = UiLoca.LocaName(slot.Theme);
        PrimaryResourceIcon.ZoneType = design.RiftThemeConfigs.Get(slot.Theme).CommonRewards[0];
        // The key is read back from the icon, so picture and name show the same find.
        PrimaryResourceName.Key = UiLoca.LocaName(PrimaryResourceIcon.ZoneType);
        // Each mission adds the points of its difficulty: two easy missions and one hard one give
        // 2 × easy + hard. Any other difficulty adds 0.
        var least = design.RiftBalancingGenerationConfigs.Get(slot.Balancing).RiftMissions.Sum(mission => mission switch
        {
            ZoneRiftMissionDifficulty.Easy => design.RiftGlobalConfig.EasyRiftMissionRiftPoints,
            ZoneRiftMissionDifficulty.Medium => design.RiftGlobalConfig.MediumRiftMissionRiftPoints,
            ZoneRiftMissionDifficulty.Hard => design.RiftGlobalConfig.HardRiftMissionRiftPoints,
            _ => 0,
        });
        ExpectedRiftPointsText.Text = $"{least}–{Player.RiftInfo.GetMaxPossibleFinishRiftPoints(TooltipData.ReferenceId)}";
    }
}
