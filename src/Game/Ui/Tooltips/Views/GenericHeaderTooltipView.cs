/*
 * Picks the header by the type of the additional data, with the item's own name and description as
 * fallback, then fills the optional hint and progress lines.
 */
namespace Pallmere.Game.Ui;

/// <summary>The tooltip for everything that has no other.</summary>
public class GenericHeaderTooltipView : HeadedTooltipView
{
    [UiRef(Optional = true)] public LocalizedMeshText? HintText;
    [UiRef(Optional = true)] public Label? ExtraText;

    protected override void Fill()
    {
        var name = UiLoca.LocaName(ZoneType);
        var description = UiLoca.LocaDescription(ZoneType);
        if (Extra is GenericHeaderTooltipViewData values)
            ShowHeader(name, description, values.HeadlineParameter, [values.DescriptionParameter]);
        else if (Extra is OverrideTextTooltipViewData texts)
            ShowHeader(texts.HeadlineKey ?? name, texts.DescriptionKey ?? description, texts.HeadlineParameter, texts.DescriptionParameter);
        else
            ShowHeader(name, description);

        // A hint key in the data wins over the one derived from ZoneType; ShowText hides the line
        // if the chosen key has no text.
        if (HintText != null)
            ShowText(HintText, (Extra as GenericHeaderTooltipViewData)?.HintLocaKey ?? UiLoca.LocaHint(ZoneType));
        // Runs for other data too, so the label is off unless there is a milestone, where 3 of 5
        // quests read 3/5.
        ExtraText?.SceneObject.ActiveSelf = Extra is MilestoneTooltipViewData;
        if (Extra is MilestoneTooltipViewData milestone)
            ExtraText?.Text = $"{milestone.ProgressQuestCount}/{milestone.RequiredQuestCount}";
    }
}
