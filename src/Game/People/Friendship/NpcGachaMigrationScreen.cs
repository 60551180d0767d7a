/*
 * Shows which gifts the player gets for the migration and whether certain buildings are on the
 * home stage. The compensation is only read when the screen is filled. Confirming publishes the
 * action that collects it, and then closes the screen.
 */
namespace Pallmere.Game.People;

/// <summary>
/// Tells players of an earlier version what has happened to their friendships. It only opens while their compensation is waiting.
/// </summary>
public sealed class NpcGachaMigrationScreen : CharacterScreen
{
    [Install] private readonly IUrlConfig _urlConfig = null!;

    [UiRef] private readonly SceneObject _giftInfo = null!;
    [UiRef] private readonly SceneObject _buildingInfo = null!;
    [UiRef] private readonly Label _giftInfoText = null!;
    [UiRef] private readonly Button _confirmButton = null!;
    [UiRef] private readonly Button _showMeButton = null!;

    public override void SetInitialData(IUiData? data)
    {
        var compensation = Player.CompensationInfo.GetCompensation(CompensationEnum.NpcGachaMigration1);
        _giftInfo.ActiveSelf = compensation.Count > 0;
        // Only films are counted in the text. Two entries of 5 and 3 films give 8, while another
        // kind of item makes the gift section visible without changing the number.
        _giftInfoText.Text = Translate(
            "Migration.giftInfo", $"{compensation.Where(static item => item.ZoneType == Key.NpcGachaFilm).Sum(static item => item.Value)}");
        _buildingInfo.ActiveSelf =
            InfoService.Stage.EntityQuery.GetAll(Has.LocationState, EntityIdConstants.HomeStage, ZoneArchetype.ImpostorTreasure).Any();
        // Without an address there is nothing to play, so hiding the button keeps its handler from
        // opening an empty one.
        _showMeButton.SceneObject.ActiveSelf = !string.IsNullOrEmpty(_urlConfig.NpcGachaYoutubeVideo);
    }

    protected override void OnLoaded()
    {
        _confirmButton.Clicked.Add(OnConfirmClicked);
        _showMeButton.Clicked.Add(() => Browser.Open(_urlConfig.NpcGachaYoutubeVideo));
    }

    private void OnConfirmClicked()
    {
        // The id must be the one that SetInitialData reads, so that the player collects what the
        // screen has shown.
        MessageHub.Publish(new ZoneCollectCompensationAction { CompensationId = CompensationEnum.NpcGachaMigration1 });
        CloseView();
    }
}
