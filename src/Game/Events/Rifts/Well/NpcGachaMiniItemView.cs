namespace Pallmere.Game.Events;

/// <summary>A small portrait, which is animated when it appears.</summary>
public sealed class NpcGachaMiniItemView : Component
{
    [UiRef(Own = true)] public SimpleUiAnimation SelectAnimation = null!;
    [UiRef] public NpcGachaShardView NpcPortrait = null!;

    /// <summary>Shows the character, or hides the portrait for None.</summary>
    public void SetData(Key npcType)
    {
        SceneObject.ActiveSelf = npcType != Key.None;
        if (npcType == Key.None)
            return;

        NpcPortrait.SetData(npcType, false);
        SelectAnimation.Play(backwards: false);
    }
}
