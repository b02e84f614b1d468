using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Velduran.Engine;

namespace Velduran;

/// <summary>Why the game cannot be played on this computer, in words for the player who can do something about it.</summary>
static class StartObstacle
{
    /// <summary>The libraries for window, sound and database are built for it.</summary>
    static readonly Version leastGlibc = new(2, 34);

    /// <summary>What is known before anything is opened; null when all is well.</summary>
    public static string? Find()
    {
        if (OperatingSystem.IsLinux() && Glibc() is { } glibc && glibc < leastGlibc)
            return SystemLanguage.Say($"This Linux is too old for Velduran: it has glibc {glibc}, and the game needs {leastGlibc}, as in Ubuntu 22.04 or Debian 12.",
                $"Este Linux é antigo demais para o Velduran: ele tem a glibc {glibc}, e o jogo precisa da {leastGlibc}, como no Ubuntu 22.04 ou no Debian 12.");
        return BuiltContent.IsThere && Sdl.IsThere ? null : SystemLanguage.Say(
            "Files of the game are missing beside the program. Unpack the whole zip, and start Velduran in the folder that comes out of it.",
            "Faltam arquivos do jogo ao lado do programa. Extraia o zip inteiro e abra o Velduran na pasta que sair dele.");
    }

    /// <summary>Null when the error has another reason.</summary>
    public static string? Explain(Exception error) => error switch
    {
        NoSuitableGraphicsDeviceException => SystemLanguage.Say(
            "Velduran cannot draw here: a graphics driver with OpenGL is missing. Install the one for your graphics card. Over a remote desktop or in a virtual machine there may be none.",
            "Velduran não consegue desenhar aqui: falta um driver de vídeo com OpenGL. Instale o da sua placa de vídeo. Em área de trabalho remota ou máquina virtual, ele pode não existir."),
        NoDisplayException => SystemLanguage.Say(
            "Velduran finds no screen here. Start it from your desktop, or from a terminal in it.",
            "O Velduran não encontra nenhuma tela aqui. Abra-o na área de trabalho ou em um terminal dentro dela."),
        _ => null,
    };

    static Version? Glibc()
    {
        try { return Version.Parse(Marshal.PtrToStringUTF8(gnu_get_libc_version())!); }
        catch (Exception other) when (other is DllNotFoundException or EntryPointNotFoundException) { return null; } // another C library
    }

    [DllImport("libc")]
    static extern nint gnu_get_libc_version();
}
