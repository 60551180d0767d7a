namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    public NpcGachaPackOpeningScreen PackScreen => Screen<NpcGachaPackOpeningScreen>();
    public List<NpcGachaPackOpeningReward> Cards => [.. PackScreen.RewardScreenRoot.GetAllInChildren<NpcGachaPackOpeningReward>()];

    /// <summary>Waits until the table accepts input.</summary>
    public IEnumerator UntilShelf()
    {
        yield return UntilOpen<NpcGachaPackOpeningScreen>();
        yield return Until(() => PackScreen.Hint.ActiveSelf, what: "the shelf");
        yield return Wait(0.5f);
    }

    public NpcGachaPackOpeningDragPack PackOnShelf(Key pack) => PackScreen.Table!.Packs.Single(view => view.PackKey == pack);

    public IEnumerator DropOnBook(Key pack) =>
        Drag(PlaceOf(PackOnShelf(pack).Transform.Position), PlaceOf(PackScreen.Table!.AnimatedBookTransform.Position));

    public IEnumerator UntilCards()
    {
        yield return Until(() => PackScreen.RewardScreenRoot.ActiveSelf, what: "the cards");
        yield return Wait(1);
    }

    /// <summary>Raises a character's level by this number, using the rules.</summary>
    public void Befriend(Key npc, int levels = 1) => Arrange(game =>
    {
        for (var i = 0; i < levels; i++)
        {
            game.NpcGachaNpcLogic.TryGetShardAmountForNextLevel(npc, -1, out var shards);
            game.NpcGachaLogic.AddShards(game.NpcGachaLogic.GetShardType(npc), shards);
            game.NpcGachaNpcLogic.LevelUpNpc(npc);
        }
    });
}
