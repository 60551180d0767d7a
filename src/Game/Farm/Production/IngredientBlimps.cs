/*
 * SpawnIngredientsAnimation shows the first ingredient at once and leaves the others to timed
 * tasks. SpawnBlimp takes a blimp from a pool, hangs it on the slot and lists it in _queuedBlimps
 * while it floats. TakeBack undoes this when the animation ends or when Clear is called.
 */
using Game.Utils;

namespace Pallmere.Game.Farm;

/// <summary>Makes the ingredients that a recipe has used float away from its slot, one after the other.</summary>
public sealed class IngredientBlimps : Component
{
    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef] public Template ProductionBlimpPrefab = null!;

    /// <summary>The seconds between two ingredients.</summary>
    public float DelayBetweenRecipeIngridientsAnimation = 1;

    private readonly List<ProductionBlimp> _queuedBlimps = [];
    private SimplePool<ProductionBlimp>? _productionBlimpPool;

    public void SpawnIngredientsAnimation(IReadOnlyList<ZoneIntData> ingredients, SceneObject slot)
    {
        foreach (var (index, ingredient) in ingredients.Index())
        {
            // With a delay of 1, three ingredients appear after 0, 1 and 2 seconds.
            if (index == 0)
                SpawnBlimp(ingredient, slot);
            else
                TimedTaskService.AddTask(index * DelayBetweenRecipeIngridientsAnimation, _ => SpawnBlimp(ingredient, slot));
        }
    }

    public void Clear()
    {
        // TakeBack shortens the list with each call, which ends the loop; a foreach over the list
        // would throw.
        while (_queuedBlimps is [.., var last])
            TakeBack(last);
    }

    private void SpawnBlimp(ZoneIntData item, SceneObject slot)
    {
        // A timed task can run after this component was destroyed or stopped.
        if (!this.IsAlive() || !IsRunning)
            return;
        // Created with the first blimp, so the pool exists whenever TakeBack gets one.
        _productionBlimpPool ??= new SimplePool<ProductionBlimp>(
            () => ProductionBlimpPrefab.Instantiate(SceneObject).Get<ProductionBlimp>()!);
        var blimp = _productionBlimpPool.Spawn();
        _queuedBlimps.Add(blimp);
        blimp.SceneObject.SetParent(slot, keepWorldPlacement: false);
        blimp.SetData($"- {item.Value}", item.ZoneType);
        blimp.SceneObject.ActiveSelf = true;
        blimp.Animation.OnAnimationFinished = () => TakeBack(blimp);
        blimp.Animation.Play(backwards: false);
    }

    private void TakeBack(ProductionBlimp blimp)
    {
        _queuedBlimps.Remove(blimp);
        // The blimp will be reused, so it must not keep a callback from its last flight.
        blimp.Animation.OnAnimationFinished = null;
        blimp.SceneObject.ActiveSelf = false;
        _productionBlimpPool!.Despawn(blimp);
    }
}
