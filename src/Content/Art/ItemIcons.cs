/*
 * Registers a picture for each item in a fixed table. AddTo checks at once that the named icon
 * exists, but adds only a function that finds it, so the picture itself is fetched when that
 * function is called. A wrong name therefore stops the registration and names the item, instead of
 * showing up later on a screen.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Design.NewKeys;

namespace Pallmere.Content.Art;

/// <summary>The pictures of goods, tools and animals on all screens.</summary>
internal static class ItemIcons
{
    /// <summary>
    /// Items may share an icon: "basket" serves Basket, Picking and MultiProduction, and "hay"
    /// serves HayBale and the cow and sheep portions. Each row adds an asset of its own, so an item
    /// listed twice would be added twice.
    /// </summary>
    private static readonly (Key Item, string Icon)[] All =
    [
        (Apples, "apple"), (BlueBerries, "blueberries"), (Corn, "corn"), (Peas, "peas"), (Pumpkin, "pumpkin"), (RedBerries, "redberries"),
        (Sugarcane, "sugarcane"), (Tomatoes, "tomato"), (Wheat, "wheat"),
        (Butter, "butter"), (Cheese, "cheese"), (Cream, "cream"), (Dough, "dough"), (Eggs, "egg"), (Milk, "milk"), (Sugar, "sugar"),
        (Wool, "wool"),
        (Bricks, "bricks"), (Clay, "clay"), (DryTwigs, "twigs"), (Fire, "fire"), (Glass, "glass"), (Grass, "grass"), (HayBale, "hay"),
        (Ice, "ice"),
        (IronBar, "iron-bar"), (Plank, "plank"), (Sand, "sand"), (Screws, "screws"), (Stones, "stone"), (Water, "water"),
        (WoodLogs, "wood"),
        (Axe, "axe"), (Basket, "basket"), (DynamiteRegular, "dynamite"), (Fertilizer, "fertilizer"), (Hammer, "hammer"),
        (Hourglass, "hourglass"),
        (Saw, "saw"), (Scythe, "sickle"), (Trowel, "shovel"),
        (Chopping, "axe"), (Cutting, "sickle"), (Digging, "shovel"), (Hammering, "hammer"), (Mining, "pickaxe"), (Picking, "basket"),
        (CreateIcon, "storage"), (Icon_Task, "quest"),
        (AnimalProductionBoost, "heart"), (Chicken, "hen"), (ChickenFeed, "feed"), (Cow, "cow"), (Pig, "pig"), (Sheep, "sheep"),
        (Beam, "beam"), (DryIce, "dry-ice"), (Glue, "glue"), (Mortar, "mortar"), (Tiles, "tiles"), (Truffles, "truffles"),
        (IT_RiftKey, "rift-key"), (MergeTwoEnergy, "merge-energy"), (RiftEnergy, "rift-energy"), (Whistle, "whistle"),
        (ChestKey, "chest-key"),
        (Bread, "bread"), (Broth, "broth"), (Cake, "cake"), (NewKeys.Canvas, "canvas"), (Lantern, "lantern"), (Mash, "mash"), (Pie, "pie"),
        (TreeLantern, "paper-lantern"), (Twine, "rope"), (LampOil, "oil"),
        (Plums, "plum"), (LP_PlumTree_Fragments, "fragment"), (Roots, "roots"), (Yarn, "yarn"),
        (ChickenFood1Portion, "feed"), (CowFood1Portion, "hay"), (SheepFood1Portion, "hay"), (PigFood1Portion, "mash"),
        (MultiProduction, "basket"), (StageMilestoneStarRatingStar, "star"), (Treasure_ChestA1, "chest"), (VideoAd, "video"),
        (CharacterXp, "experience"), (Coupon, "ticket"), (Energy, "energy"), (Gift, "gift"), (HardCurrency, "diamond"),
        (SoftCurrency, "coin"),
    ];

    public static void AddTo(AssetList assets)
    {
        foreach (var (item, icon) in All)
        {
            // The first bad row throws, when the rows before it have already been added.
            if (!Icons.Has(icon))
                throw new InvalidOperationException($"{item} has no icon \"{icon}\".");
            // Each pass of the loop has its own icon variable, so the function keeps the name from
            // its row. The ! relies on the check above.
            assets.Add(AssetCategory.Icon, item, () => Icons.Find(icon)!);
        }
    }
}
