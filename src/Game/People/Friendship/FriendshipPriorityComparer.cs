namespace Pallmere.Game.People;

/// <summary>Sorts characters by the priority in the design, beginning with the lowest.</summary>
public sealed class FriendshipPriorityComparer(IInfoService infoService) : IComparer<Key>
{
    public int Compare(Key x, Key y) => PriorityOf(x).CompareTo(PriorityOf(y));

    private int PriorityOf(Key npc) => infoService.GameDesign.AdventureNpcConfig.Get(npc).Priority;
}
