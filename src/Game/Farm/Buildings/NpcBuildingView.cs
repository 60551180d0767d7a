namespace Pallmere.Game.Farm;

/// <summary>The character who works in a building.</summary>
public class NpcBuildingView : Component
{
    public required Key NPC { get; init; }

    /// <summary>The animator of the character, or null while nobody is there.</summary>
    public Animator? NpcAnimator { get; set; }

    public virtual void SetActivity(int activityNumber, int variationNumber, bool force) =>
        NpcAnimator?.SetActivity(activityNumber, variationNumber, force);
}
