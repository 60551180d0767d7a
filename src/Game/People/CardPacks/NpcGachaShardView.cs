/*
 * Sets a portrait and picks the background by using the rarity as an index into a list of styles.
 */
namespace Pallmere.Game.People;

/// <summary>Shows a character's portrait on the colour of its rarity.</summary>
public sealed class NpcGachaShardView : CharacterWidget
{
    [UiRef] public ZoneTypeImage NpcImage = null!;
    [UiRef(Own = true)] public Panel BackgroundImage = null!;

    /// <summary>The backgrounds for each rarity, from common to legendary.</summary>
    public PanelStyle[] RaritySprites = [];

    public PanelStyle[] RaritySpritesUnselected = [];

    /// <summary>
    /// Remembered so that SetPortrait can be called later, after SetData with setPortrait false.
    /// </summary>
    private Key _npcKey;

    public void SetData(Key npcKey, bool isSelected = true, bool setPortrait = true)
    {
        _npcKey = npcKey;
        if (setPortrait)
            SetPortrait();
        ShowRarity(isSelected ? RaritySprites : RaritySpritesUnselected, Player.RarityOf(npcKey), Player.NpcGachaInfo.GetNpcRarity(npcKey));
    }

    /// <summary>
    /// Leaves the portrait as it is.
    /// </summary>
    public void SetData(int normalizedGachaRarity) => ShowRarity(RaritySprites, normalizedGachaRarity, normalizedGachaRarity);

    public void SetPortrait() => NpcImage.ZoneType = _npcKey;

    private void ShowRarity(PanelStyle[] looks, int index, object rarity)
    {
        // With five styles, 0 to 4 are valid; 5 or -1 logs an error and falls back to the first
        // style, so each list needs at least one.
        var isKnown = index >= 0 && index < looks.Length;
        if (!isKnown)
            PallmereCoreLogger.Error($"Could not load rarity sprite for selected rarity: {rarity}");
        BackgroundImage.Style = looks[isKnown ? index : 0];
    }
}
