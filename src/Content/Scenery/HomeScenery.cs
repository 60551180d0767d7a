namespace Pallmere.Content.Scenery;

/// <summary>The home farm as the player first sees it.</summary>
public static class HomeScenery
{
    private static readonly Dictionary<string, Mesh> Meshes = [];

    public static SceneObject Build()
    {
        var root = new SceneObject("Home scenery");
        var land = HomeLand.Build();
        land.SetParent(root, false);
        new SceneObject("Sky", root).Add(new SkyRenderer { Material = Materials.Sky });
        Settle(root, land.Get<TerrainSurface>()!);
        return root;
    }

    private static void Settle(SceneObject root, TerrainSurface land)
    {
        Put("Farmhouse", Buildings.Farmhouse, -4, 8.5f);
        Put("Barn", Buildings.Barn, 5.5f, 10.5f);
        Put("Silo", Buildings.Silo, 9.6f, 12.2f);
        Put("Well", Buildings.Well, 1.2f, 4.8f);
        Put("Coop", Buildings.ChickenCoop, -9.5f, 1.5f);
        Put("Cottage", () => Buildings.Cottage(Palette.Denim, Palette.Slate), -25, 17);
        Put("Mill", Buildings.Windmill, 24, 22);
        Put("Oak", () => Trees.Oak(1), -9.5f, 10.5f);
        Put("Apple", () => Trees.Apple(3), 1.2f, 12);
        Put("Cherry", () => Trees.Cherry(3), -1, -8);

        void Put(string name, Func<Sculptor> model, float x, float y, float turn = 0, float scale = 1)
        {
            var place = HomeLand.ToWorld(new Vector2(x, y));
            if (!Meshes.TryGetValue(name, out var mesh))
                Meshes[name] = mesh = model().Build();
            var thing = Kinds.Thing(name, mesh, Materials.Leafy);
            thing.SetParent(root, false);
            thing.Transform.LocalPosition = new Vector3(place.X, land.HeightAt(place.X, place.Y), place.Y);
            thing.Transform.LocalRotation = Rotation.Euler(0, turn, 0);
            thing.Transform.LocalScale = new Vector3(scale);
        }
    }
}
