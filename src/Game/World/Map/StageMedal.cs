/*
 * Shows or hides a stage's badge and fills its tooltip. The tooltip takes finished text, so the
 * caller must pass a stage name that is already translated.
 */
namespace Pallmere.Game.World;

/// <summary>The badge for completing all challenges of a stage.</summary>
internal static class StageMedal
{
    public static void Show(TooltipSource badge, bool isShown, EntityId stage, string stageName)
    {
        badge.SceneObject.ActiveSelf = isShown;
        badge.ReferenceId = stage;
        badge.ToolTipAdditionalData = new TooltipPreLocalizedTextData
        {
            HeadlineText = Loca.GetText("Medal.name"),
            DescriptionText = Loca.GetText("Medal.info", stageName),
        };
    }
}
