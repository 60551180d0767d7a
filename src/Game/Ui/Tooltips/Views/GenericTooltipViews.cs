/*
 * Holds tooltips that differ mainly in the additional data they expect.
 * GameTooltipView.SetInitialData stores the data and calls Fill, where the views cast or match
 * Extra and write their widgets. Those that cast need their own data type, while the generic
 * header falls back to texts looked up by ZoneType. The template-only view has no Fill at all.
 */
namespace Pallmere.Game.Ui;

/// <summary>A tooltip that consists only of its template.</summary>
public sealed class InfoTooltipView : TooltipView;

/// <summary>A tooltip with a single text, whose key comes from a <see cref="TranslationKey"/>.</summary>
public sealed class GenericTooltipView : GameTooltipView
{
    [UiRef] public LocalizedMeshText Text = null!;

    /// <summary>
    /// Extra has to be a TranslationKey, as there is no fallback text.
    /// </summary>
    protected override void Fill() => Text.Key = ((TranslationKey)Extra!).Key;
}

/// <summary>The tooltip for everything that has no other.</summary>
public class GenericHeaderTooltipView : HeadedTooltipView
{
    [UiRef(Optional = true)] public LocalizedMeshText? HintText;
    [UiRef(Optional = true)] public Label? ExtraText;

    protected override void Fill()
    {
        // Looked up first because they also stand in for an override key that is null.
        var (name, description) = (UiLoca.LocaName(ZoneType), UiLoca.LocaDescription(ZoneType));
        if (Extra is GenericHeaderTooltipViewData values)
            ShowHeader(name, description, values.HeadlineParameter, [values.DescriptionParameter]);
        else if (Extra is OverrideTextTooltipViewData texts)
            ShowHeader(texts.HeadlineKey ?? name, texts.DescriptionKey ?? description, texts.HeadlineParameter, texts.DescriptionParameter);
        else
            ShowHeader(name, description);

        // The data's own hint key takes precedence over the item's hint, and the line disappears
        // if the chosen key has no text.
        if (HintText != null)
            ShowText(HintText, (Extra as GenericHeaderTooltipViewData)?.HintLocaKey ?? UiLoca.LocaHint(ZoneType));
        // Set for other data as well, which keeps the label off when there is no milestone.
        ExtraText?.SceneObject.ActiveSelf = Extra is MilestoneTooltipViewData;
        if (Extra is MilestoneTooltipViewData milestone)
            ExtraText?.Text = $"{milestone.ProgressQuestCount}/{milestone.RequiredQuestCount}";
    }
}

/// <summary>
/// Shows texts that are already translated, so they go straight to labels without a key lookup.
/// </summary>
public sealed class PreLocalizedHeaderTooltipView : GameTooltipView
{
    [UiRef] public Label Headline = null!;
    [UiRef] public Label Description = null!;

    /// <summary>
    /// Takes finished text, not a key. Null and empty both clear the label and switch its object
    /// off.
    /// </summary>
    public static void SetKeyOrDisable(Label target, string? text)
    {
        target.Text = text ?? "";
        target.SceneObject.ActiveSelf = !string.IsNullOrEmpty(text);
    }

    protected override void Fill()
    {
        var texts = (TooltipPreLocalizedTextData)Extra!;
        SetKeyOrDisable(Headline, texts.HeadlineText);
        SetKeyOrDisable(Description, texts.DescriptionText);
    }
}

/// <summary>A tooltip with a button that leads to another screen.</summary>
public sealed class ScreenTransitionTooltipView : HeadedTooltipView
{
    [UiRef(Optional = true)] public Button? GuidanceButton;

    private ScreenTransitionTooltipUiData Transition => (ScreenTransitionTooltipUiData)Extra!;

    public override void SetInitialData(IUiData? data)
    {
        // Fill casts Extra to this type, so other data must not reach the base call. In that case
        // nothing is filled, an error is logged and the tooltip is told to hide.
        if (data is TooltipData { ToolTipAdditionalData: ScreenTransitionTooltipUiData })
        {
            base.SetInitialData(data);
            return;
        }

        PallmereCoreLogger.Error("Could not open Tooltip for screen guidance. UiViewType is null.");
        Hide();
    }

    protected override void OnLoaded() => GuidanceButton?.Clicked.Add(SwitchToScreen);

    protected override void Fill() =>
        ShowHeader(Transition.HeadlineLocaKey, Transition.DescriptionLocaKey, null, Transition.DescriptionLocaKeyArgs);

    private void SwitchToScreen()
    {
        // Goes first, so that the message to hide the tooltip precedes the one that opens the
        // screen.
        Hide();
        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(Transition.UiViewType, Transition.ScreenSwitchUiData));
    }
}

/// <summary>Shows several rewards, which can be the prize of a milestone.</summary>
public sealed class QuestMilestoneTooltipView : GameTooltipView
{
    [UiRef] public ImageWithNumber[] Rewards = [];
    [UiRef(Optional = true)] public Label? ProgressText;
    [UiRef(Optional = true)] public Label? Description;
    [UiRef(Optional = true)] public Label? Heading;

    /// <summary>The keys of the texts that are used when the data contain none.</summary>
    public string DefaultHeading = "";
    public string DefaultDescription = "";

    protected override void Fill()
    {
        var milestone = (MilestoneTooltipViewData)Extra!;
        // Both counts are needed: with only the first, the text would read like 3/, so the label
        // is hidden.
        ProgressText?.SceneObject.ActiveSelf = milestone is { ProgressQuestCount: not null, RequiredQuestCount: not null };
        ProgressText?.Text = $"{milestone.ProgressQuestCount}/{milestone.RequiredQuestCount}";
        // An override is finished text, while DefaultHeading is a key and has to be translated.
        Heading?.Text = string.IsNullOrEmpty(milestone.OverrideHeading) ? Loca.GetText(DefaultHeading) : milestone.OverrideHeading;
        Description?.SceneObject.ActiveSelf = !milestone.HideDescription;
        Description?.Text = string.IsNullOrEmpty(milestone.Description) ? Loca.GetText(DefaultDescription) : milestone.Description;
        // Null rewards are treated as an empty list.
        ShowRewards(Rewards, milestone.Rewards ?? []);
    }
}
