using Pallmere.Engine.Particles;
using Pallmere.Engine.Tests.Scenes;

namespace Pallmere.Engine.Tests.Particles;

public class ParticleTests : Stage
{
    [Theory]
    [InlineData(false, 1000, 13)]
    [InlineData(true, 1000, 32)]
    [InlineData(true, 20, 20)]
    public void It_emits_its_burst_and_its_rate_in_every_round_up_to_its_limit(bool loops, int limit, int count)
    {
        var emission = new Emission { Burst = 5, PerSecond = 8, Lifetime = (9, 9) };
        var system = new SceneObject().Add(new ParticleSystem { Emission = emission, Loops = loops, MaxParticles = limit });

        Advance(system, 8);
        system.Advance(0.125f);
        Assert.Equal(count, system.ParticleCount);
    }

    [Fact]
    public void A_system_reports_its_end_once_when_its_childrens_last_particle_is_gone()
    {
        var parent = new SceneObject().Add(new ParticleSystem { PlaysOnEnable = false, Duration = 0.1f });
        var child = new SceneObject("Child", parent.SceneObject)
            .Add(new ParticleSystem { PlaysOnEnable = false, Loops = true, Emission = new() { PerSecond = 30 } });
        var ends = 0;
        parent.Finished += () => ends++;

        parent.Play();
        Pass(30);
        parent.Stop();
        Pass(25);
        Assert.True(ends == 0 && child.ParticleCount > 0);
        Pass(20);
        Assert.Equal((1, 0), (ends, child.ParticleCount));
    }

    [Theory]
    [InlineData(false, 10)]
    [InlineData(true, 50)]
    public void Particles_take_their_objects_place_turn_and_size_and_only_local_ones_go_along(bool isLocal, float x)
    {
        var subject = new SceneObject
        {
            Transform = { Position = new(10, 0, 0), Rotation = Rotation.Euler(90, 0, 0), LocalScale = new(2) },
        };
        var system = subject.Add(new ParticleSystem { IsLocal = isLocal, Emission = new() { Burst = 1, Speed = (1, 1) } });
        var renderer = subject.Add(new ParticleRenderer { Mesh = new MeshBuilder().Box(default, Vector3.One, Color.White).Build() });

        system.Advance(0);
        subject.Transform.Position = new Vector3(50, 0, 0);
        system.Advance(0.5f);

        Near.Equal(new(x, 0, 1), renderer.Bounds.Center);
        Near.Equal(new(2), renderer.Bounds.Size);
    }

    [Theory, InlineData(20, 1), InlineData(5, 0.5f)]
    public void A_speck_close_to_the_lens_is_not_seen_as_a_ball(float distance, float size)
    {
        var camera = new SceneObject { Tag = Camera.MainTag, Transform = { Position = new(0, 0, -distance) } };
        camera.Add(new Camera());
        var system = new SceneObject().Add(new ParticleSystem { Emission = new() { Burst = 1 } });
        var renderer = system.SceneObject.Add(new ParticleRenderer
        {
            Mesh = new MeshBuilder().Box(default, Vector3.One, Color.White).Build(), ShrinksFrom = 10,
        });

        system.Advance(0);

        Near.Equal(new(size), renderer.Bounds.Size);
    }

    [Fact]
    public void Particles_set_by_hand_stay_until_their_start_lifetime_is_cut()
    {
        var system = new SceneObject().Add(new ParticleSystem { SizeOverLife = KeyCurve.Linear((0, 1), (1, 0)) });
        var fog = new Particle[3];
        for (var i = 0u; i < fog.Length; i++)
            fog[i] = new Particle { RandomSeed = i, StartSize = 4, StartLifetime = 1e6f, RemainingLifetime = 1e6f };
        system.SetParticles(fog);
        Advance(system, 40);

        Assert.Equal(3, system.GetParticles(fog));
        fog[0].StartLifetime = 0;
        fog[1].StartLifetime = 1;
        system.SetParticles(fog);
        Advance(system, 2);
        Assert.Equal([2, 4], system.Particles.ToArray().Select(particle => MathF.Round(system.SizeOf(particle), 2)));
        Advance(system, 2);
        Assert.Equal(2u, Assert.Single(system.Particles.ToArray()).RandomSeed);
    }

    private static void Advance(ParticleSystem system, int quarterSeconds)
    {
        for (var i = 0; i < quarterSeconds; i++)
            system.Advance(0.25f);
    }

    private static void Pass(int frames)
    {
        for (var i = 0; i < frames; i++)
            PassFrame();
    }
}
