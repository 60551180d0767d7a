namespace Pallmere.Game.People;

/// <summary>Sorts characters by rarity, then by level, and then by whether they can be levelled up. The highest come first.</summary>
public sealed class NpcGachaRarityComparer(IZonePlayerInfo player) : IComparer<Key>
{
    public int Compare(Key x, Key y) => RankOf(y).CompareTo(RankOf(x));

    private (int, int, bool) RankOf(Key npc) => (player.RarityOf(npc), player.NpcGachaNpcInfo.GetNpcLevel(npc), player.CanUpgrade(npc));
}
