/*
 * Shows a building's name and level with a button that converts it. SetInitialData must run before
 * the button is used, because it stores the EntityId that the published message carries.
 * Subclasses share that id and can change the shown level through LevelOffset.
 */
namespace Pallmere.Game.Ui;

/// <summary>Offers to turn a building with a limited number of harvests into a decoration.</summary>
public class ConvertBuildingInfoPanelView : GameUiView, IBackKeyHandler
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Label Headline = null!;
    [UiRef] public Button ConvertToDecorationButton = null!;

    protected EntityId EntityId { get; private set; }

    /// <summary>The number that is added to the simulation's level before it is shown.</summary>
    protected virtual int LevelOffset => 1;

    public override void SetInitialData(IUiData? data)
    {
        // Null or data of another kind gives EntityId.Invalid instead of an exception.
        EntityId = data is EntityViewData entity ? entity.EntityId : EntityId.Invalid;
        var stage = InfoService.Stage;
        // With the default offset of 1, a stored level of 0 is shown as 1.
        Headline.Text = ProductionFacts.NameWithLevel(
            stage, stage.ZoneType.Get(EntityId), stage.UpgradeLevelData.GetCurrentUpgradeLevel(EntityId) + LevelOffset);
    }

    public void OnBackKey() => CloseView();

    protected override void OnLoaded() => ConvertToDecorationButton.Clicked.Add(ConvertToDecoration);

    private void ConvertToDecoration()
    {
        // Closing doesn't end the method: the message is still published, with the id that the
        // view keeps. Upgradeable buildings have a message of their own.
        CloseView();
        if (ZoneKeyLookUp.HasArchetypeType(
            InfoService.Stage.ZoneType.Get(EntityId), ZoneArchetype.UpgradeableLimitedProductionBuildingType))
        {
            MessageHub.Publish(new ZoneConvertUpgradeableLimitedProductionBuildingAction { Id = EntityId });
        }
        else
        {
            MessageHub.Publish(new ZoneConvertLimitedProductionBuildingAction { Id = EntityId });
        }
    }
}
