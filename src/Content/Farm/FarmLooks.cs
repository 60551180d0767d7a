/*
 * Connects the keys of farm objects with the models they show, by filling the ObjectTemplates that
 * FarmContent passes in. AddTo goes through homestead, pens and decorations, which share nothing
 * but that argument. Some models are kits made once by classes such as HomesteadModels, others are
 * small functions that sculpt a piece. Landmarks also get LandmarkLevels, which translates a level
 * into a step of the model.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Design.NewKeys;

namespace Pallmere.Content.Farm;

/// <summary>Defines the model of each type on the farm.</summary>
internal static class FarmLooks
{
    /// <summary>The step of the model that a landmark shows at each of its levels.</summary>
    private static readonly int[] LandmarkLevels = [0, 1, 3, 6, 9, 10];

    public static void AddTo(ObjectTemplates objects)
    {
        AddHomestead(objects);
        AddPens(objects);
        AddDecorations(objects);
    }

    private static void AddHomestead(ObjectTemplates objects)
    {
        objects.Add(House, HomesteadModels.Farmhouse);
        objects.Add(Silo, HomesteadModels.Silo);
        objects.Add(FriendshipBuilding, HomesteadModels.TownHall);
        objects.Add(RiftBuildingOrderBoard, OrderBoardModels.RiftOrderBoard);
        objects.Add(LP_PlumTree, HomesteadModels.PlumTree);
        // LandmarkLevels is read by level, so level 2 shows step 3 and level 5 shows step 10. No
        // entry may be higher than LandmarkModels.LastStep. The bubble heights in ObjectKinds have
        // six entries as well.
        objects.Add(Landmarks.Windmill, LandmarkModels.Windmill, LandmarkLevels);
        objects.Add(Landmarks.Waterwheel, LandmarkModels.Waterwheel, LandmarkLevels);
        objects.Add(Landmarks.VillageOven, LandmarkModels.VillageOven, LandmarkLevels);
        objects.Add(Landmarks.SailLoft, LandmarkModels.SailLoft, LandmarkLevels);
        // The behaviour is set for the whole archetype and not for each key, so a further landmark
        // of this archetype needs only its model here.
        objects.SetKind(ZoneArchetype.ProgressionBuilding, ObjectKinds.Landmark);
    }

    private static void AddPens(ObjectTemplates objects)
    {
        objects.Add(ChickenCoop, PenModels.ChickenCoop);
        objects.Add(Cowshed, PenModels.Cowshed);
        objects.Add(SheepShed, PenModels.SheepShed);
        objects.Add(Pigsty, PenModels.Pigsty);
        // Centred matters here because a fence piece begins at its left end and would otherwise
        // stand half a length beside its place.
        objects.Add(PenFence, static () => Centred(Yard.Fence()));
    }

    private static void AddDecorations(ObjectTemplates objects)
    {
        objects.Add(Deco_FlowerPotA3, DecorationModels.FlowerPot);
        objects.Add(Deco_FlowerbedA3, DecorationModels.Flowerbed);
        objects.Add(Deco_FlowerbedA5, DecorationModels.RoundFlowerbed);
        objects.Add(Deco_ScareCrowA1, DecorationModels.Scarecrow);
        objects.Add(Deco_Bench, DecorationModels.Bench);
        objects.Add(Deco_LampPost, DecorationModels.LampPost);
        objects.Add(Deco_Beehive, DecorationModels.Beehive);
        objects.Add(Deco_BirdBath, DecorationModels.BirdBath);
        objects.Add(Deco_RoseArch, DecorationModels.RoseArch);
        objects.Add(Deco_ChickenStatueGold, DecorationModels.GoldenHen);
        // Make(0) fixes the decoration at the first step, so it is in blossom for good, while
        // LP_PlumTree gets the whole kit and can change.
        objects.Add(Deco_PlumTree, static () => HomesteadModels.PlumTree.Make(0));
        objects.Add(Deco_Fence, static () => Centred(Yard.Fence()));
        objects.Add(Deco_StoneWall, static () => Centred(Yard.StoneWall()));
        objects.Add(Deco_Signpost, Yard.Signpost);
        objects.Add(Deco_Barrel, Yard.Barrel);
        objects.Add(Deco_HayBale, Yard.HayBale);
        objects.Add(Deco_Haystack, Yard.Haystack);
        objects.Add(Deco_Woodpile, Yard.Woodpile);
        objects.Add(Deco_Wheelbarrow, Yard.Wheelbarrow);
        objects.Add(Deco_Cart, Yard.Cart);
        objects.Add(Deco_Laundry, Yard.Laundry);
        objects.Add(Deco_AppleTree, static () => Trees.Apple());
        objects.Add(Deco_CherryTree, static () => Trees.Cherry());
        objects.Add(Deco_Oak, static () => Trees.Oak());
        objects.Add(Deco_Willow, static () => Trees.Willow());
    }

    /// <summary>Moves a piece of a row to its middle, because such pieces begin at their left end.</summary>
    private static Sculptor Centred(Sculptor piece) => new Sculptor().Put(piece, new Vector3(-Yard.FenceLength / 2, 0, 0));
}
