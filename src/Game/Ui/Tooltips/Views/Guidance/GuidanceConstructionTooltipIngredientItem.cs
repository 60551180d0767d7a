/*
 * SetData shows one material's stock against its need and leaves state for a later click. The
 * click hides the tooltip, asks for a way to the material and returns to the main HUD only if
 * there is one. The material's type is kept only in the icon, from where the click reads it.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows one material, with a button that leads to it.</summary>
public sealed class GuidanceConstructionTooltipIngredientItem : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;

    [UiRef] public Label Amount = null!;
    [UiRef] public ZoneTypeImage ResourceIcon = null!;
    [UiRef] public SceneObject CompleteIcon = null!;
    [UiRef] public Button GuidanceButton = null!;
    public Color EnoughResourcesColor;
    public Color MissingResourcesColor;

    /// <summary>
    /// Kept for StartGuidance, so SetData has to run before a click.
    /// </summary>
    private int _requiredAmount;

    public void SetData(Key type, int currentResourceAmount, int requiredResourceAmount)
    {
        ResourceIcon.ZoneType = type;
        _requiredAmount = requiredResourceAmount;
        Amount.Text = $"{currentResourceAmount} / {requiredResourceAmount}";
        // Having exactly enough counts as complete: 5 / 5 shows the icon, 4 / 5 does not.
        CompleteIcon.ActiveSelf = currentResourceAmount >= requiredResourceAmount;
        Amount.Color = CompleteIcon.ActiveSelf ? EnoughResourcesColor : MissingResourcesColor;
    }

    protected override void OnCreated() => GuidanceButton.Clicked.Add(StartGuidance);

    private void StartGuidance()
    {
        MessageHub.Publish(new HideTooltipAction());
        if (DeepLinkGuidanceService.GuideMeTo(ResourceIcon.ZoneType, (Rectangle)Transform, _requiredAmount))
            MessageHub.Publish(new UiHudStateEvents.ReturnToMainHudScreenCommand());
    }
}
