/*
 * Checks how an installer hands its bound values to whatever asks for them with Install. Assets
 * are filled by a walk from a root object, after FillDependenciesMapping has collected the
 * bindings. Components are served when they are added to a scene object, after ServeComponents.
 * The nested types form a small world in which hen and egg need each other.
 */
using Pallmere.Shared.Installing;

namespace Pallmere.Shared.Tests.Installing;

public sealed class AssetInstallerTests : IDisposable
{
    private readonly Installer _installer = new();

    private interface IHen;

    private interface IEgg;

    private interface ISpareEgg;

    private interface IFox;

    public void Dispose() => GameHost.Clear();

    [Fact]
    public void The_walk_fills_cycles_nested_states_and_private_fields_of_base_classes_but_enters_no_list()
    {
        // The root reaches one state through a property and another through a list, to show which
        // way the walk goes.
        var root = new State { Nested = new State(), Listed = [new State()] };
        _installer.FillDependenciesMapping();
        _installer.RecursivelyInstallDependencies(root);

        Assert.Same(_installer.Hen, root.Nested.Hen);
        Assert.Same(_installer.Egg, _installer.Hen.Egg);
        Assert.Same(_installer.Hen, _installer.Egg.Hen);
        // Objects in a list are not visited, and the spare egg is not filled either: it is bound,
        // but nothing reachable from the root asks for it.
        Assert.Null(root.Listed[0].Hen);
        Assert.Null(_installer.SpareEgg.Hen);
    }

    [Fact]
    public void An_asset_cannot_ask_for_a_class()
    {
        _installer.FillDependenciesMapping();
        // A Hen exists and is bound to IHen, but an asset must ask by interface. Asking by class
        // fails and names both types.
        var error = Assert.Throws<NullReferenceException>(() => _installer.RecursivelyInstallDependencies(new AsksForClass()));
        Assert.Equal($"{typeof(Hen).FullName} in {typeof(AsksForClass).FullName} was not bound", error.Message);
    }

    [Fact]
    public void A_wrong_binding_says_what_is_wrong()
    {
        // Binds IHen first, so that binding it again below counts as the second time.
        _installer.FillDependenciesMapping();
        var fox = typeof(IFox);
        var hen = typeof(IHen);
        Assert.Equal($"No instance of {fox} has been assigned to the Installer!", Fault<NullReferenceException>(fox, null));
        Assert.Equal($"{typeof(Hen)} does not implement interface {fox}", Fault<InvalidCastException>(fox, new Hen()));
        Assert.Equal($"Interface {hen} cannot be bound twice", Fault<NotSupportedException>(hen, new Hen()));
        Assert.Equal($"{typeof(Hen)} has to be an interface.", Fault<InvalidCastException>(typeof(Hen), new Hen()));

        // Adds one binding by hand and returns the message of the expected exception. The last
        // argument is the type that the messages name.
        string Fault<T>(Type bound, object? value) where T : Exception =>
            Assert.Throws<T>(() => _installer.AddMapping(new BindInterfaceAttribute(bound), value, typeof(Hen))).Message;
    }

    [Fact]
    public void A_component_has_its_marked_services_before_its_first_hook()
    {
        _installer.ServeComponents();
        var subject = new SceneObject();
        Assert.Same(_installer.SpareEgg, subject.Add<Asks<ISpareEgg>>().SeenWhenCreated);
        // Unlike an asset, a component may ask by class. Hen is the class of one bound value and
        // is found; Egg is the class of two, and asking for it throws.
        Assert.Same(_installer.Hen, subject.Add<Asks<Hen>>().SeenWhenCreated);
        // The field has a bound type but no Install attribute, so it stays null.
        Assert.Null(subject.Add<Asks<IHen>>().Unmarked);
        Assert.Throws<ServiceNotBoundException>(() => subject.Add<Asks<IFox>>());
        Assert.Throws<ServiceNotBoundException>(() => subject.Add<Asks<Egg>>());
    }

    private sealed class Installer : AssetInstaller
    {
        [BindInterface(typeof(IHen))] public Hen Hen = new();
        [BindInterface(typeof(IEgg))] public Egg Egg = new();

        /// <summary>
        /// A second Egg under its own interface, bound through a property where the others use
        /// fields.
        /// </summary>
        [BindInterface(typeof(ISpareEgg))] public Egg SpareEgg { get; } = new();
    }

    private sealed class Hen : ConfiguredAsset, IHen
    {
        [Install] public IEgg Egg = null!;
    }

    private abstract class NeedsHen : ConfiguredAsset
    {
        /// <summary>
        /// Reflection on a derived type does not list private fields of its base, so the walk must
        /// look at each base class to fill this one.
        /// </summary>
        [Install] private readonly IHen _hen = null!;

        public IHen Hen => _hen;
    }

    private sealed class Egg : NeedsHen, IEgg, ISpareEgg;

    private sealed class State : NeedsHen
    {
        public State? Nested { get; init; }

        public State[] Listed { get; init; } = [];
    }

    private sealed class AsksForClass : ConfiguredAsset
    {
        [Install] public Hen Hen = null!;
    }

    private sealed class Asks<T> : Component where T : class
    {
        [Install] public T Service = null!;
        public T? Unmarked = null;

        public T? SeenWhenCreated { get; private set; }

        /// <summary>
        /// Copies the service inside the hook. Looking at the field after Add could not tell
        /// whether it was filled before or after the hook ran.
        /// </summary>
        protected override void OnCreated() => SeenWhenCreated = Service;
    }
}
