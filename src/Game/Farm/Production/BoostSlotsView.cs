/*
 * Fills the helper slots and the boost bubble for one type of building, and plays particles in a
 * slot when its boost takes effect. GoodsScreenView calls InitNpcGachaBoosts with its building
 * type when it gets its data, and Celebrate when an amount is boosted there.
 */
namespace Pallmere.Game.Farm;

/// <summary>Shows the characters who help in a building. It is hidden if nobody can help there.</summary>
public sealed class BoostSlotsView : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef(Own = true)] public SceneObject NpcGachaAssignViewContainer = null!;
    [UiRef] public NpcGachaBuildingAssignmentView[] GachaAssignViews = [];
    [UiRef] public NpcGachaProductionBoostBubbleView NpcGachaProductionBoostBubbleView = null!;

    public void InitNpcGachaBoosts(Key buildingKey)
    {
        var player = InfoService.Player;
        NpcGachaAssignViewContainer.ActiveSelf =
            player.NpcGachaInfo.IsFeatureEnabled() && player.NpcGachaBoost.IsAnyBoostAvailableForBuilding(buildingKey);
        // A hidden container needs no content, so the slots and the bubble are left as they are.
        if (!NpcGachaAssignViewContainer.ActiveSelf)
            return;
        foreach (var view in GachaAssignViews)
            view.ShowAssignedNpc(buildingKey, null);
        NpcGachaProductionBoostBubbleView.SetData(buildingKey);
    }

    /// <summary>
    /// Does nothing if no slot has this boost type. Of several, the first in the array gets the
    /// particles.
    /// </summary>
    public void Celebrate(ZoneArchetype boostType) =>
        Array.Find(GachaAssignViews, view => view.BoostType == boostType)?.SpawnBoostParticles();
}
