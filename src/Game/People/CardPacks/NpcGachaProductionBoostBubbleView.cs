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

/// <summary>Shows one kind of boost, and is hidden if no character gives it.</summary>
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
