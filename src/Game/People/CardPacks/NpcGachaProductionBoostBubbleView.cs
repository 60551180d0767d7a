namespace Pallmere.Game.People;

/// <summary>What the characters of a building add to it, in percent.</summary>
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

/// <summary>One kind of boost. It shows while somebody gives it.</summary>
public sealed class NpcGachaProductionBoostBubbleItemView : CharacterWidget
{
    [UiRef] public Label PercentText = null!;

    public ZoneArchetype BoostType;

    public void SetData(Key buildingKey)
    {
        var helper = Player.NpcGachaBoost.GetAssignedNpc(buildingKey, BoostType, Now);
        SceneObject.ActiveSelf = helper != null;

        var value = helper is { Key: var npc } ? Player.NpcGachaBoost.GetHighestUnlockedBoostPercentage(npc, buildingKey, BoostType) : 0;
        PercentText.Text = BoostInfo.GetBoostEffectText(value, 0, BoostType);
        PercentText.SceneObject.ActiveSelf = value > 0;
    }
}
