namespace Pallmere.Content.World;

/// <summary>Lets casts hit an object's models, in one box around them all. It waits until they have their shapes.</summary>
internal sealed class ModelBox : Component, IUpdate
{
    public required IReadOnlyList<MeshRenderer> Models { get; init; }

    public void Update()
    {
        if (!Models.All(static model => model.Mesh!.IsShaped))
            return;
        var toLocal = Transform.ToLocal;
        var box = Models.Select(model => model.Mesh!.Bounds.Transform(model.Transform.ToWorld * toLocal))
            .Aggregate(static (all, next) => all.Include(next));
        SceneObject.Add(new BoxCollider { Center = box.Center, Size = box.Size });
        Destroy();
    }
}
