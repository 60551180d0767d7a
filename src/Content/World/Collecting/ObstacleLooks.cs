/*
 * Connects the keys of obstacles to the models in ObstacleModels. AddTo goes through one table and
 * adds a plain look and the themed looks for its entries. It then adds the great rock with its
 * states, and small versions of the factory products for the catalogue.
 */
using static Pallmere.Content.World.ObstacleModels;
using DesignIds = Pallmere.Design.DesignIds;
using NewKeys = Pallmere.Design.NewKeys;

namespace Pallmere.Content.World;

internal static class ObstacleLooks
{
    /// <summary>
    /// A key here must also be in the table of looks. Otherwise the filter at the end of AddTo
    /// finds no kit for it, and no factory template is added.
    /// </summary>
    private static readonly Key[] FactoryProducts = [NewKeys.FactoryTree, NewKeys.FactoryRock, NewKeys.FactoryClay, NewKeys.FactorySand];

    public static void AddTo(ObjectTemplates objects)
    {
        (Key Type, ModelKit Kit)[] looks =
        [
            (Key.LongGrass, GrassSmall), (NewKeys.TallGrass, GrassLarge), (NewKeys.ReedBed, Reeds), (NewKeys.RootPatch, Roots),
            (NewKeys.TwigPile, Twigs), (NewKeys.BushSmall, BushSmall), (Key.CommonBushMedium001, BushMedium),
            (NewKeys.BushLarge, BushLarge),
            (NewKeys.Bramble, Bramble), (NewKeys.TreeStump, Stump), (Key.FallenTree, FallenTree),
            (Key.AshTreeSmall, TreeSmall), (NewKeys.AshTreeMedium, TreeMedium), (NewKeys.AshTreeLarge, TreeLarge),
            (Key.PineTreeSmall, PineSmall), (NewKeys.PineTreeLarge, PineLarge),
            (NewKeys.StoneSmall, StoneSmall), (Key.StoneMedium002, StoneMedium), (NewKeys.StoneLarge, StoneLarge),
            (NewKeys.ClaySmall, ClaySmall), (Key.ClayMedium001, ClayLarge), (NewKeys.SandSmall, SandSmall), (NewKeys.SandLarge, SandLarge),
            (NewKeys.FactoryTree, TreeLarge), (NewKeys.FactoryRock, StoneLarge), (NewKeys.FactoryClay, ClayLarge),
            (NewKeys.FactorySand, SandLarge), (NewKeys.Snowdrift, Snowdrift),
        ];
        foreach (var (type, kit) in looks)
        {
            objects.Add(type, kit);
            // The condition tests the kit and ignores the theme, so the snowdrift gets no themed
            // looks at all, and other kits get every one.
            foreach (var (theme, look) in StageLooks.Themes.Where(_ => kit != Snowdrift))
                objects.Add(type, () => look.Dress(kit).Make(), theme);
        }

        // The numbers are the states that the GreatRock kit can build, from four crags in state 0
        // to one in state 3. They must change together with the kit.
        objects.Add(NewKeys.GreatRock, GreatRock, 0, 1, 2, 3);
        // The catalogue address contains the design name of the key, so renaming a factory product
        // in the design also changes its address.
        foreach (var (type, kit) in looks.Where(look => FactoryProducts.Contains(look.Type)))
            Catalogue.Add($"Factory/{DesignIds.NameOf(type)}", () => new Template(() => Sprouting(kit)));
    }

    /// <summary>Creates the model that is shown in the factory until the obstacle has grown.</summary>
    private static SceneObject Sprouting(ModelKit kit)
    {
        // The scale is uniform, so a tree that is 3 high appears 1.35 high.
        var young = kit.Make();
        young.Transform.LocalScale = new Vector3(0.45f);
        return young;
    }
}
