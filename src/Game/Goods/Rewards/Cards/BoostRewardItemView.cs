/*
 * Fills a reward card with a boost and its effect text, and gives the tooltip either that plain
 * text or, for a buddy boost, a headline and a description.
 */
namespace Pallmere.Game.Goods;

/// <summary>Shows a boost, with its effect instead of an amount.</summary>
public sealed class BoostRewardItemView : RewardScreenItemView
{
    public void SetData(Key boost, string effectText, Key target)
    {
        Fill(boost, effectText, boost);
        if (!ZoneKeyLookUp.HasArchetypeType(boost, ZoneArchetype.BuddyDropBoost))
        {
            TooltipSource.ToolTipAdditionalData = new GenericHeaderTooltipViewData { DescriptionParameter = effectText };
            return;
        }

        // The description needs the target's name as well as the effect, hence the key with
        // parameters.
        var description = NpcGachaLocaHelper.GetBoostDescriptionKeyAndParameters(boost, target, effectText, out var parameters);
        TooltipSource.ToolTipAdditionalData =
            new OverrideTextTooltipViewData("AssignmentTooltip.BuddyUpBoostHeadline", description, null, parameters);
    }
}
