/*
 * Checks that LocalPersistenceService keeps typed values across a restart and apart for each
 * server. The server's name, given to Initialize, is put before a key unless the caller declines
 * the prefix.
 */
using Modules.Services.LocalPersistence;

namespace Pallmere.Shared.Tests.Persistence;

public sealed class LocalPersistenceServiceTests : IDisposable
{
    private readonly TestFolder _folder = new();
    private readonly LocalPersistenceService _values = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Values_survive_a_restart_apart_for_each_server()
    {
        _values.Start();
        _values.Initialize("a.example");
        _values.SetInt("level", 3);
        _values.SetFloat("volume", 0.1f, usePrefix: false);
        _values.SetBool("sound", true);
        _values.Save();
        TestFolder.Restart();

        Assert.Equal((3, true), (_values.GetInt("level", 0), _values.GetBool("sound", false)));
        // The prefix joins the key without a separator: "a.example" and "level" make
        // "a.examplelevel".
        Assert.Equal(3, _values.GetInt("a.examplelevel", 0, usePrefix: false));
        Assert.Equal(0.1f, _values.GetFloat("volume", 1, usePrefix: false));

        _values.Initialize("b.example");
        Assert.False(_values.HasKey("level"));
        // The number 2 reads as false, although the default passed is true.
        _values.SetInt("sound", 2);
        Assert.False(_values.GetBool("sound", true));
    }

    [Fact]
    public void Only_values_of_a_server_need_the_prefix()
    {
        // Without a prefix a value can be set before Start. With one, the service must first be
        // started and then initialised, and each missing step has its own exception.
        _values.SetString("account", "3", usePrefix: false);
        Assert.Throws<ServiceNotActiveStateException>(() => _values.GetString("account", ""));
        _values.Start();
        Assert.Equal(
            "LocalPersistence prefix is not set",
            Assert.Throws<InvalidOperationException>(() => _values.GetString("account", "")).Message);
        _values.Initialize("");
        Assert.Equal("3", _values.GetString("account", ""));
    }
}
