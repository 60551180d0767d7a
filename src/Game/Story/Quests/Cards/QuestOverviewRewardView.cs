/*
 * Writes the picture and amount of a reward, and hides the number below a minimum, so with a
 * minimum of 2 a single item shows no number.
 */
namespace Pallmere.Game.Story;

/// <summary>Shows a small picture of a reward.</summary>
public class QuestOverviewRewardView : Component
{
    [UiRef] public ZoneTypeImage Resource = null!;
    [UiRef] public Label Amount = null!;
    public int MinAmountToShowNumber;

    public virtual void SetData(Key rewardType, int amount)
    {
        Resource.ZoneType = rewardType;
        Amount.Text = $"{amount}";
        Amount.SceneObject.ActiveSelf = amount >= MinAmountToShowNumber;
    }
}
