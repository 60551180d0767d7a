/*
 * Checks that SimplePool hands out free objects last in, first out, makes new ones when it is
 * empty, and tells the objects when they come and go.
 */
using Game.Utils;

namespace Pallmere.Shared.Tests.Pooling;

public sealed class SimplePoolTests
{
    private int _made;

    [Fact]
    public void What_came_back_last_goes_out_first()
    {
        var pool = new SimplePool<Slot>(() => new Slot(++_made), 3);
        // Three slots are made in advance and leave as 3, 2, 1; the pool is then empty, so the
        // fourth call makes number 4.
        Assert.Equal([3, 2, 1, 4], Enumerable.Range(0, 4).Select(_ => pool.Spawn().Number));

        var a = new Slot(10);
        var b = new Slot(11);
        pool.Despawn(a);
        pool.Despawn(b);
        // Returning a free object again changes nothing: the size stays 2, a isn't told twice, and
        // b remains next in line.
        pool.Despawn(a);
        Assert.Equal(2, pool.Size);
        Assert.Equal((1, 1), (a.Despawned, b.Despawned));
        Assert.Same(b, pool.Spawn());
        Assert.Equal(1, b.Spawned);
    }

    [Fact]
    public void Emptying_hands_over_every_free_object()
    {
        var gone = new List<int>();
        var pool = new SimplePool<int>(() => 0, [1, 2, 3]);
        pool.Clear(gone.Add);
        Assert.Equal([3, 2, 1], gone);
        Assert.Equal(0, pool.Size);

        pool.Despawn(7);
        pool.Destroy(gone.Add);
        Assert.Equal([3, 2, 1, 7], gone);
        // With nothing left, the factory makes the object, hence 0.
        Assert.Equal(0, pool.Spawn());
    }

    private sealed class Slot(int number) : IPoolEntity
    {
        public int Number { get; } = number;
        public int Spawned { get; private set; }
        public int Despawned { get; private set; }

        public void OnSpawn() => Spawned++;

        public void OnDespawn() => Despawned++;
    }
}
