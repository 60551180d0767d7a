namespace Pallmere.Game.People;

/// <summary>Shows the boosts that the characters in a building give, in percent.</summary>
public sealed class NpcGachaProductionBoostBubbleView : Component
{
    [UiRef(Own = true)] public SceneObject BubbleRoot = null!;
    [UiRef] public NpcGachaProductionBoostBubbleItemView[] BubbleItemViews = [];

    public void SetData(Key buildingKey)
    {
        foreach (var item in BubbleItemViews)
            item.SetData(buildingKey);
        BubbleRoot.ActiveSelf = Array.Exists(BubbleItemViews, static item => item.SceneObject.ActiveSelf);
    }
}
