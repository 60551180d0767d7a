/*
 * Fills the event explanation from a config: title and step texts, the highlighted prize, and the
 * two optional buttons, whose clicks are handled by the owner.
 */
namespace Pallmere.Game.Events;

public sealed class ChestEventHelpScreenInfoPanelView : Component
{
    [UiRef] public LocalizedMeshText TitleText = null!;
    [UiRef] public LocalizedMeshText Step1Text = null!;
    [UiRef] public LocalizedMeshText Step2Text = null!;
    [UiRef] public RewardImageWithTooltip Step4Reward = null!;
    [UiRef] public LocalizedMeshText Step4Text = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Button VideoButton = null!;

    public void Show(ZoneChestEventConfig config, bool showCloseButton, bool showVideoButton)
    {
        // The text keys are built from this name, so each event type needs entries with these
        // exact suffixes.
        var name = GameEnum.GetName(config.ZoneType);
        // Throws on an empty list.
        var prize = config.FirstGrandPrizes[^1].ZoneType;
        TitleText.Key = name + ".description";
        Step1Text.Key = name + ".StartStep1";
        Step2Text.Key = name + ".StartStep2";
        Step4Reward.SetZoneType(prize);
        Step4Text.SetParameters(UiLoca.NameOf(prize));
        CloseButton.SceneObject.ActiveSelf = showCloseButton;
        VideoButton.SceneObject.ActiveSelf = showVideoButton;
    }
}
