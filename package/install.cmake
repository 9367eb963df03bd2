# What players get: `cmake --install build/release --prefix FOLDER`, or a Debian package and a .tar.gz by script/package.
# The program finds its files in ../share/velkomarun, so the whole folder can be moved.

set(SHARED share/velkomarun)
install(TARGETS velkomarun DESTINATION games)
# The drawings, sounds, texts and kitchens stay behind: what is made from them is in ART_FOLDER. KitSamples are only for the
# gallery.
install(DIRECTORY Assets DESTINATION ${SHARED} FILES_MATCHING REGEX "\\.(asset|json|prefab|xml)$"
        REGEX "/(guests|icons|sounds)\\.json$" EXCLUDE PATTERN KitSamples EXCLUDE)
install(DIRECTORY ${ART_FOLDER}/ DESTINATION ${SHARED} PATTERN cache EXCLUDE PATTERN done EXCLUDE PATTERN licences.txt EXCLUDE
        PATTERN "KitSamples-*" EXCLUDE)
install(CODE "set(SHARED \$ENV{DESTDIR}\${CMAKE_INSTALL_PREFIX}/${SHARED})")
install(CODE [[
    # The game reads what an asset pack holds only from the pack.
    file(GLOB packs ${SHARED}/packs/*)
    foreach(pack ${packs})
        file(GLOB_RECURSE held RELATIVE ${pack} ${pack}/atlas/* ${pack}/Assets/*)
        list(TRANSFORM held PREPEND ${SHARED}/)
        file(REMOVE ${held})
    endforeach()
    execute_process(COMMAND find ${SHARED} -type d -empty -delete)]])

install(FILES ${ART_FOLDER}/licences.txt DESTINATION share/doc/velkomarun RENAME copyright)
install(FILES package/velkomarun.desktop DESTINATION share/applications)
install(FILES package/changelog DESTINATION share/doc/velkomarun)
install(FILES package/velkomarun.6 DESTINATION share/man/man6)
install(FILES package/lintian-overrides DESTINATION share/lintian/overrides RENAME velkomarun)
foreach(page doc/velkomarun/changelog man/man6/velkomarun.6)
    install(CODE "execute_process(COMMAND gzip -9nf \$ENV{DESTDIR}\${CMAKE_INSTALL_PREFIX}/share/${page})")
endforeach()
foreach(size 32 48 64 128 256 512) # those of art/app_icon.mjs
    install(FILES ${ART_FOLDER}/icon/${size}.png DESTINATION share/icons/hicolor/${size}x${size}/apps RENAME velkomarun.png)
endforeach()

set(CPACK_GENERATOR DEB TGZ)
set(CPACK_STRIP_FILES ON)
set(CPACK_PACKAGE_NAME velkomarun)
set(CPACK_PACKAGE_FILE_NAME velkomarun-${PROJECT_VERSION}-${CMAKE_SYSTEM_PROCESSOR})
set(CPACK_PACKAGE_CONTACT "The makers of VelkoMarun <velkomarun@localhost>")
set(CPACK_PACKAGE_DESCRIPTION_SUMMARY "cooking game with live events")
set(CPACK_DEBIAN_PACKAGE_DESCRIPTION
    "Guests take their seats and order. Cook and serve before their patience runs\nout, upgrade five kitchens, \
and join the events on the map.\n.\nThe store, the adverts, the account and its cloud save are simulated on this\nmachine, and \
no money is taken.")
set(CPACK_DEBIAN_FILE_NAME DEB-DEFAULT)
set(CPACK_DEBIAN_PACKAGE_SECTION games)
set(CPACK_DEBIAN_PACKAGE_SHLIBDEPS ON)
set(CPACK_DEBIAN_PACKAGE_RECOMMENDS xdg-utils) # opens web pages
include(CPack)
