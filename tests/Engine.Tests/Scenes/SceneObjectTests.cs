/*
 * Checks the tree of scene objects: searching it, hanging objects elsewhere, ordering children,
 * building instances from a template and closing scenes. The tests change the tree and read the
 * result at once, without passing frames. Witness serves as a component to look for and, in the
 * template test, reports what its object looks like while it is being created.
 */
namespace Pallmere.Engine.Tests.Scenes;

public class SceneObjectTests : Stage
{
    [Fact]
    public void Components_are_found_on_the_object_below_and_above_it()
    {
        var root = new SceneObject("Root");
        var asleep = new SceneObject("Asleep", root) { ActiveSelf = false };
        var below = new SceneObject("Below", root);
        var witness = asleep.Add<Witness>();
        var other = below.Add<Witness>();

        // Get looks at the object alone. Searches below it pass over Asleep, although it is the
        // first child, unless inactive objects are asked for, and they accept an interface as well
        // as a class.
        Assert.Null(root.Get<Witness>());
        Assert.Same(other, root.GetInChildren<Witness>());
        Assert.Same(witness, root.GetInChildren<IUpdate>(includeInactive: true));
        Assert.Equal([witness, other], root.GetAllInChildren<Witness>(includeInactive: true));
        Assert.Same(other, new SceneObject("Leaf", below).GetInParents<Witness>());
        Assert.Equal([other], LoadedScenes.FindAll<Witness>());
        Assert.Same(below, LoadedScenes.Find("Below"));
        // The search through the scenes skips inactive objects, while the search from an object
        // finds them.
        Assert.Null(LoadedScenes.Find("Asleep"));
        Assert.Same(asleep, root.Find("Asleep"));
    }

    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world_or_the_place_beside_the_parent()
    {
        var parent = new SceneObject("Parent");
        parent.Transform.Position = new Vector3(10, 0, 0);
        parent.Transform.LocalScale = new Vector3(2);
        // The quarter turn points the parent's forward axis along world x. Kept as a local
        // position, (0, 0, 1) is doubled by the scale, turned to (2, 0, 0) and moved to (12, 0,
        // 0).
        parent.Transform.Rotation = Rotation.Euler(0, 90, 0);
        var stays = new SceneObject("Stays");
        var moves = new SceneObject("Moves");
        stays.Transform.Position = moves.Transform.Position = new Vector3(0, 0, 1);

        stays.SetParent(parent);
        moves.SetParent(parent, keepWorldPlacement: false);
        Near.Equal(new Vector3(0, 0, 1), stays.Transform.Position);
        // The world scale stays 1 below a parent of scale 2, so the local scale has to be halved.
        Near.Equal(Vector3.One, stays.Transform.Scale);
        Near.Equal(new Vector3(12, 0, 0), moves.Transform.Position);

        // With the parent at the origin only the scaled and turned offset is left, which shows
        // that the child follows.
        parent.Transform.Position = Vector3.Zero;
        Near.Equal(new Vector3(2, 0, 0), moves.Transform.Position);
    }

    [Fact]
    public void An_object_refuses_to_hang_below_itself()
    {
        var parent = new SceneObject("Parent");
        var child = new SceneObject("Child", parent);
        Assert.Throws<InvalidOperationException>(() => parent.SetParent(child));
        // The refused call must leave the tree as it was.
        Assert.Null(parent.Parent);
    }

    [Fact]
    public void Children_can_be_reordered()
    {
        var parent = new SceneObject("Parent");
        var names = new[] { "A", "B", "C" };
        var children = names.Select(name => new SceneObject(name, parent)).ToList();
        // C goes to the front, giving C, A, B. The index 99 then lies past the end and puts A
        // last, giving C, B, A. The local list keeps the order of creation, so children[0] is
        // still A.
        children[2].SiblingIndex = 0;
        children[0].SiblingIndex = 99;
        Assert.Equal(["C", "B", "A"], parent.Children.Select(child => child.Name));
    }

    [Fact]
    public void A_template_wakes_only_when_its_instance_is_whole_and_in_place()
    {
        Vector3? place = null;
        SceneObject? sibling = null;
        var template = new Template(() =>
        {
            var root = new SceneObject("Root");
            var witness = root.Add<Witness>();
            witness.Reaction = what =>
            {
                // "created" is the earliest hook, so what it sees must already be complete. The
                // sibling is added after the witness, and a hook that ran inside Add would miss
                // it.
                if (what != "created")
                    return;
                place = root.Transform.Position;
                sibling = root.Find("Sibling");
            };
            _ = new SceneObject("Sibling", root);
            return root;
        });

        // The prototype exists as an object with components, but it stays asleep: its hooks
        // haven't run and searches through the scenes don't find it.
        Assert.NotNull(template.Prototype.Get<Witness>());
        Assert.Null(place);
        Assert.Empty(LoadedScenes.FindAll<Witness>());

        template.Instantiate(new Vector3(1, 2, 3), Quaternion.Identity);
        Assert.Equal(new Vector3(1, 2, 3), place);
        Assert.NotNull(sibling);
    }

    [Fact]
    public void A_closed_scene_takes_its_objects_along_and_leaves_the_others()
    {
        var scene = LoadedScenes.Open("Passing");
        var passing = new SceneObject("Passing");
        // Opening a scene doesn't make it the active one, so the object has to be moved there,
        // while the one made next stays in the test's scene.
        passing.MoveTo(scene);
        var staying = new SceneObject("Staying");
        LoadedScenes.Close(scene);
        Assert.False(passing.IsAlive());
        Assert.True(staying.IsAlive());
    }
}
