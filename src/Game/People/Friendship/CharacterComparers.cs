namespace Pallmere.Game.People;

/// <summary>Sorts characters by the priority in the design, beginning with the lowest.</summary>
public sealed class FriendshipPriorityComparer(IInfoService infoService) : IComparer<Key>
{
    public int Compare(Key x, Key y) => PriorityOf(x).CompareTo(PriorityOf(y));

    private int PriorityOf(Key npc) => infoService.GameDesign.AdventureNpcConfig.Get(npc).Priority;
}

/// <summary>Sorts characters by level, then by rarity, and then by whether they can be levelled up. The highest come first.</summary>
public sealed class NpcGachaLevelComparer(IZonePlayerInfo player) : IComparer<Key>
{
    public int Compare(Key x, Key y) => RankOf(y).CompareTo(RankOf(x));

    private (int, int, bool) RankOf(Key npc) => (player.NpcGachaNpcInfo.GetNpcLevel(npc), player.RarityOf(npc), player.CanUpgrade(npc));
}

/// <summary>Sorts characters by rarity, then by level, and then by whether they can be levelled up. The highest come first.</summary>
public sealed class NpcGachaRarityComparer(IZonePlayerInfo player) : IComparer<Key>
{
    public int Compare(Key x, Key y) => RankOf(y).CompareTo(RankOf(x));

    private (int, int, bool) RankOf(Key npc) => (player.RarityOf(npc), player.NpcGachaNpcInfo.GetNpcLevel(npc), player.CanUpgrade(npc));
}
