namespace Pallmere.Game.Story;

/// <summary>Ends the dialog about a landmark that has been completely restored.</summary>
public sealed class DialogStepCompleteView : Component
{
    [Install] public IInfoService InfoService = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public LocalizedMeshText CompletedText = null!;

    public void Set(Key buildingType)
    {
        CompletedText.SetParameters(Loca.GetText(UiLoca.LocaName(buildingType)));
        Icon.ShowOrHide(InfoService.Stage.VisualProgressionBuildingInfo.GetFinalStepRewards(buildingType).FirstOrDefault().ZoneType);
    }
}
