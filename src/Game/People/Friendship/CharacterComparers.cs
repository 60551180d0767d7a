namespace Pallmere.Game.People;

/// <summary>The order of the design: lower priorities first.</summary>
public sealed class FriendshipPriorityComparer(IInfoService infoService) : IComparer<Key>
{
    public int Compare(Key x, Key y) => PriorityOf(x).CompareTo(PriorityOf(y));

    private int PriorityOf(Key npc) => infoService.GameDesign.AdventureNpcConfig.Get(npc).Priority;
}

/// <summary>The highest level first, then the rarest, then who can be levelled up now.</summary>
public sealed class NpcGachaLevelComparer(IZonePlayerInfo player) : IComparer<Key>
{
    public int Compare(Key x, Key y) => RankOf(y).CompareTo(RankOf(x));

    private (int, int, bool) RankOf(Key npc) => (player.NpcGachaNpcInfo.GetNpcLevel(npc), player.RarityOf(npc), player.CanUpgrade(npc));
}

/// <summary>The rarest first, then the highest level, then who can be levelled up now.</summary>
public sealed class NpcGachaRarityComparer(IZonePlayerInfo player) : IComparer<Key>
{
    public int Compare(Key x, Key y) => RankOf(y).CompareTo(RankOf(x));

    private (int, int, bool) RankOf(Key npc) => (player.RarityOf(npc), player.NpcGachaNpcInfo.GetNpcLevel(npc), player.CanUpgrade(npc));
}
