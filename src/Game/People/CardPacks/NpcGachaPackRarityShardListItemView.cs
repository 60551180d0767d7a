/*
 * Fills one entry of the shard list with portrait, name and an arrow that tells featured from
 * guaranteed characters.
 */
namespace Pallmere.Game.People;

/// <summary>Shows a character whose shards can be in a pack.</summary>
public sealed class NpcGachaPackRarityShardListItemView : Component
{
    [UiRef] public NpcGachaShardView NpcGachaShardView = null!;
    [UiRef] public Label NpcNameText = null!;
    [UiRef] public Image BoostedIcon = null!;

    public Color DefaultColor;
    public Color BoostedColor;
    public Sprite? FeaturedArrow;
    public Sprite? GuaranteedArrow;

    public enum BoostedVisual
    {
        NotBoosted = 0,
        Featured = 1,
        Guaranteed = 2,
    }

    public void SetData(Key npcKey, BoostedVisual boosted)
    {
        NpcGachaShardView.SetData(npcKey);
        NpcNameText.Text = Loca.GetText("PackOpening.individualShard", UiLoca.NameOf(npcKey));
        // Both kinds of boost share one colour, so only the arrow tells them apart.
        NpcNameText.Color = boosted == BoostedVisual.NotBoosted ? DefaultColor : BoostedColor;
        // NotBoosted gets the guaranteed arrow too, which doesn't show because the icon is
        // switched off below.
        BoostedIcon.Sprite = boosted == BoostedVisual.Featured ? FeaturedArrow : GuaranteedArrow;
        BoostedIcon.SceneObject.ActiveSelf = boosted != BoostedVisual.NotBoosted;
    }
}
