/*
 * Shows the missing building and the good it makes, and passes the player's answer to one of two
 * optional callbacks before closing.
 */
namespace Pallmere.Game.Goods;

/// <summary>Tells the player that a good is made in a building that is missing, and offers to lead the way there.</summary>
public sealed class MissingBuildingPopUp : GameUiView
{
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Button ShowMeButton = null!;
    [UiRef] public LocalizedMeshText BuildingName = null!;
    [UiRef] public ZoneTypeImage BuildingImage = null!;
    [UiRef] public ZoneTypeImage ResourceImage = null!;

    private MissingBuildingViewData? _viewData;

    public override void SetInitialData(IUiData? data)
    {
        // The data is required: null gets through the cast but throws in the next line, and
        // another type throws here.
        _viewData = (MissingBuildingViewData)data!;
        BuildingImage.ZoneType = _viewData.Building;
        ResourceImage.ZoneType = _viewData.Resource;
        BuildingName.Key = UiLoca.LocaName(_viewData.Building);
    }

    protected override void OnLoaded()
    {
        // The handlers are added once and read the view data at the click, so they follow the
        // latest opening.
        CloseButton.Clicked.Add(() => Answer(_viewData?.CallbackOnCancel));
        ShowMeButton.Clicked.Add(() => Answer(_viewData?.CallbackOnShowMe));
    }

    protected override void OnClosed() => _viewData = null;

    private void Answer(Action? callback)
    {
        // The callback was picked before this call, so clearing the data in OnClosed can't lose
        // it.
        callback?.Invoke();
        Close();
    }
}
