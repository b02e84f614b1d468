// The game and the content build share the classes of the tables. In tests these names mean the game's own;
// of the content build only what is its own is seen.
extern alias contentbuild;
global using contentbuild::Velduran.ContentBuild;

namespace Velduran.ContentBuild { }
