namespace Pallmere.Design;

/// <summary>
/// Declares keys that have a picture but no records. A game that reads the assets directly can only find a picture by its key.
/// </summary>
internal sealed class PicturesSheet : ISheet
{
    public void Write()
    {
        DeclareRest(ZoneArchetype.CharacterToolType, Axe, Basket, Hammer, Saw, Scythe, Trowel);
        DeclareRest(ZoneArchetype.CharacterActionType, Chopping, Cutting, Digging, Hammering, Mining, Picking);
        DeclareRest(ZoneArchetype.IconType,
            Apples, BlueBerries, RedBerries, Dough, Fire, Ice, IronBar, DynamiteRegular, CreateIcon, Icon_Task, MultiProduction,
            StageMilestoneStarRatingStar, Treasure_ChestA1, VideoAd, Gift, WeeklyProgressPoints);
    }

    /// <summary>Declares the keys that no other sheet has declared.</summary>
    private static void DeclareRest(ZoneArchetype archetype, params Key[] keys) => Draft.Current.Later(
        Phase.Templates, () => Declare(keys.Where(key => !Draft.Registry.ContainsKey((int)key)), archetype));
}
